import { type ReactNode, useEffect } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStyles } from '@/ui/theme/useTheme';
import { useSwipeDown } from './useSwipeDown';

interface SheetProps {
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const HIDDEN_OFFSET = 400;

const looks = createStyles({
  sheet: {
    width: '100%',
    // On a tablet lines as wide as the screen would be hard to read.
    maxWidth: 600,
    maxHeight: '90%',
    overflow: 'hidden',
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: 'white',
  },
  // Else a browser would reload the page.
  grip: { alignItems: 'center', paddingTop: 10, paddingBottom: 14, touchAction: 'none' } as ViewStyle,
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: 'rgba(128, 128, 128, 0.5)' },
});

/** Comes up from the lower edge; a swipe down on its grip closes it, while its content scrolls as ever. */
export function Sheet({ onClose, style, children }: SheetProps) {
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const { translateY, panHandlers, settle } = useSwipeDown(onClose, { offset: HIDDEN_OFFSET, isGrip: true });

  // biome-ignore lint/correctness/useExhaustiveDependencies: it comes up once
  useEffect(settle, []);

  return (
    <Animated.View style={[looks.sheet, { paddingBottom }, style, { transform: [{ translateY }] }]}>
      <View {...panHandlers} style={looks.grip}>
        <View style={looks.bar} />
      </View>
      {children}
    </Animated.View>
  );
}
