import { type ReactNode, useEffect } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStyles } from '@/ui/theme/useTheme';
import { useSwipeDown } from './useSwipeDown';

export interface SheetProps {
  onClose: () => void;
  /** Nothing in it scrolls: the swipe that closes it may begin anywhere. */
  isStill?: boolean;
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
  grip: { alignItems: 'center', paddingTop: 10, paddingBottom: 14 },
  // Else a browser would reload the page, or mark its text.
  swiped: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: 'rgba(128, 128, 128, 0.5)' },
});

/** Comes up from the lower edge; a swipe down closes it. Where its content scrolls, only the grip can be swiped. */
export function Sheet({ onClose, isStill = false, style, children }: SheetProps) {
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const { translateY, panHandlers, settle } = useSwipeDown(onClose, {
    offset: HIDDEN_OFFSET,
    isGrip: !isStill,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: it comes up once
  useEffect(settle, []);

  return (
    <Animated.View
      {...(isStill && panHandlers)}
      style={[
        looks.sheet,
        isStill && looks.swiped,
        { paddingBottom },
        style,
        { transform: [{ translateY }] },
      ]}
    >
      <View {...(!isStill && panHandlers)} style={[looks.grip, looks.swiped]}>
        <View style={looks.bar} />
      </View>
      {children}
    </Animated.View>
  );
}
