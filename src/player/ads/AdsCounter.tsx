/*
 * Shows a label, the time left in the current ad break and a hint over a dark gradient at the
 * bottom of the picture. The player state supplies the frame and the second, from which a selector
 * makes the finished text; without a frame there is no text and nothing is drawn. The ads tracker
 * runs in the same component, whether or not the band is visible.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { adCountdown } from '@/common/playlist';
import { SIDE_MARGIN } from '@/player/controls/sideMargin';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useAdsTracker } from './useAdsTracker';

/** Keeps the texts readable over bright pictures; it lies below the controls. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.8)'] as const;

/**
 * Digits of equal width keep the text from shifting as it counts down.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 200 },
    band: {
      position: 'absolute',
      left: SIDE_MARGIN,
      right: SIDE_MARGIN,
      bottom: 80,
      zIndex: 21,
      flexDirection: 'row',
      justifyContent: 'space-between',
      gap: 16,
    },
    text: {
      color: theme?.colors.white60,
      textShadowColor: theme?.colors.black60,
      textShadowOffset: { width: 1, height: 1 },
      textShadowRadius: 1,
      fontVariant: ['tabular-nums'],
    },
  });

/** Minutes and seconds; past the end it stays at none. */
function formatCountdown(secondsLeft: number) {
  const seconds = Math.max(0, secondsLeft);
  // 75 gives "01:15". There are no hours, so 3725 gives "62:05". A fraction would show up in the
  // seconds, which is why the caller rounds first.
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

/** Stands over the picture for as long as a break lasts. */
export function AdsCounter() {
  // Must stay above the early return, like the other hooks.
  useAdsTracker();
  const { t } = useTranslation();
  const style = useThemedStyles(styles);
  const countdown = useVideoPlayerState(
    ({ currentFrame, currentSecond }) =>
      currentFrame && formatCountdown(Math.round(adCountdown(currentFrame, currentSecond))),
  );

  // A break at its last moment gives "00:00", which is a text and so stays visible.
  if (!countdown) return null;
  return (
    <>
      <LinearGradient colors={SHADE} style={style.shade} pointerEvents="none" />
      <View style={style.band} pointerEvents="none">
        <StyledText style={style.text}>{`${t('player.avod.adLabel')} ${countdown}`}</StyledText>
        <StyledText style={style.text}>{t('player.avod.adExtraInfo')}</StyledText>
      </View>
    </>
  );
}
