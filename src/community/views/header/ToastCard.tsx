import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAnnouncement } from '@/platform/announce';
import { keyboard } from '@/platform/keyboard';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { STYLES } from '../../client/theme';
import { CXText } from '../kit/CXText';

const SHOWN_MS = 1500;
const RISE_MS = 160;
/** Clear of the headers, and of the buttons and fields at the foot of the feed's screens. */
const DISTANCE = 80;

const looks = StyleSheet.create({
  area: { position: 'absolute', left: 16, right: 16, alignItems: 'center' },
  card: {
    maxWidth: 480,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: '#ffffff33',
    borderRadius: 12,
  },
});

interface ToastCardProps {
  message: string;
  /** The feed's own says it too, beneath a modal. */
  isEcho?: boolean;
  /** Called once the card has been there for its time; another message begins it anew. */
  onHidden(): void;
}

/**
 * Lies at the bottom of the view around it, or at the top while the keyboard covers the bottom. A modal has one of its
 * own, since it covers the feed's.
 */
export function ToastCard({ message, isEcho, onHidden }: ToastCardProps) {
  const { top, bottom } = useSafeAreaInsets();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  const announced = useAnnouncement(isEcho ? undefined : message);
  const rise = useRef(new Animated.Value(0)).current;
  const hidden = useRef(onHidden);
  hidden.current = onHidden;

  useEffect(() => {
    Animated.timing(rise, { toValue: 1, duration: RISE_MS, useNativeDriver: false }).start();
  }, [rise]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another message gets the whole time
  useEffect(() => {
    const timer = setTimeout(() => hidden.current(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [message]);

  const translateY = rise.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  const place = keyboard.isVisible() ? { top: top + DISTANCE } : { bottom: bottom + castPadding + DISTANCE };
  return (
    <View pointerEvents="none" style={[looks.area, place]}>
      <Animated.View
        {...announced}
        style={[
          looks.card,
          {
            backgroundColor: STYLES.$BACKGROUND_COLORS.DARK,
            boxShadow: STYLES.$SHADOWS.MEDIUM,
            opacity: rise,
            transform: [{ translateY }],
          },
        ]}
      >
        <CXText
          selectable={false}
          textStyle={{ color: STYLES.$COLORS.WHITE, fontSize: STYLES.$FONT_SIZES.LARGE, lineHeight: 22 }}
        >
          {message}
        </CXText>
      </Animated.View>
    </View>
  );
}
