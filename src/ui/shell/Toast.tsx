/*
 * Shows the message text held in the store as a banner that slides up from the bottom edge. That
 * text is the only switch: a non-empty one mounts the banner and starts both the slide and a
 * timer. The timer and a tap share one way out, which slides the banner down first and then
 * empties the text in the store, and that unmounts it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useRef } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { APP_DEFAULT_COLORS } from '@/common/constants';
import { setAppToast } from '@/core/store/appActions';
import { selectAppToast } from '@/core/store/appSelectors';
import { useAnnouncement } from '@/platform/announce';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

const SLIDE_MS = 250;
const SHOWN_MS = 4000;

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    banner: { position: 'absolute', left: 0, right: 0, bottom: 0 },
    box: { backgroundColor: theme?.colors.background ?? APP_DEFAULT_COLORS.background },
    row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingTop: 14, paddingHorizontal: 20 },
    disc: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 36,
      height: 36,
      borderRadius: 18,
      backgroundColor: theme?.colors.accent,
    },
    text: { flex: 1, fontSize: 15, lineHeight: 21 },
  });

export function Toast() {
  const text = useSelector(selectAppToast);
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const looks = useThemedStyles(styles);
  const announced = useAnnouncement(text);
  // Kept for the component's whole life: 0 is below the edge, 1 is in place. A second text that
  // comes while the banner is up finds 1 here, so it doesn't slide in again.
  const progress = useRef(new Animated.Value(0)).current;

  const slide = useCallback(
    (toValue: number) => Animated.timing(progress, { toValue, duration: SLIDE_MS, useNativeDriver: false }),
    [progress],
  );
  const hide = useCallback(() => slide(0).start(() => dispatch(setAppToast(''))), [slide, dispatch]);

  useEffect(() => {
    // An empty text puts the banner back below the edge, so that the next one starts its slide
    // from 0.
    if (!text) {
      progress.setValue(0);
      return;
    }
    slide(1).start();
    // The cleanup drops the timer of the older text, so a newer one gets its full time: a text set
    // 3000 ms after the first starts to leave at 7000 ms, not at 4000.
    const timer = setTimeout(hide, SHOWN_MS);
    return () => clearTimeout(timer);
  }, [text, progress, slide, hide]);

  // Must stay below the hooks, which have to run in the same order with and without a text.
  if (!text) return null;

  // Two digits of opacity are appended to it below, so it has to be a six-digit hex color:
  // '#1f2a3b' becomes '#1f2a3b80', about half opaque, and fades to '#1f2a3b4D', about 30 percent.
  const accent = looks.disc.backgroundColor;
  return (
    <Animated.View
      {...announced}
      style={[
        looks.banner,
        {
          transform: [
            { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: ['100%', '0%'] }) },
          ],
        },
      ]}
    >
      <Pressable testID="Toast__CloseButton" accessibilityRole="button" onPress={hide} style={looks.box}>
        <LinearGradient
          colors={accent ? [`${accent}80`, `${accent}4D`] : ['transparent', 'transparent']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[looks.row, { paddingBottom: 14 + bottom }]}
        >
          <View style={looks.disc}>
            <Icon name="CrownFilled" width={20} />
          </View>
          <StyledText style={looks.text}>{text}</StyledText>
        </LinearGradient>
      </Pressable>
    </Animated.View>
  );
}
