/*
 * Offers the next episode at the end of the current one: its name and place in the season, a tile
 * that starts it, and a button for watching the credits instead. For a profile with autoplay the
 * same start also happens by itself after a countdown, shown both as text and as a ring around the
 * play icon. The seconds live in useCountdown, which polls once a second and reads the player's
 * state afresh at each tick. When they reach zero it calls the handler that a press on the tile
 * calls.
 */
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { usePolling } from '@/common/usePolling';
import { selectCurrentProfile } from '@/core/user/selectors';
import { appState } from '@/platform/appState';
import { isModalOpen } from '@/player/settings/useIsModalOpen';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { selectIsLoading } from '@/player/state/videoPlayerState';
import { Button } from '@/ui/buttons/Button';
import { CircularProgress } from '@/ui/common/CircularProgress';
import { Image } from '@/ui/common/Image';
import { Trans } from '@/ui/common/Trans';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { EndingScene } from './EndingScene';
import { isAutoplayTurnedOn } from './playbackSettings';

/**
 * The handler for the next episode is called from two places, a press on the tile and the end of
 * the countdown, so it must not depend on a press event.
 */
interface NextEpisodeFrameProps {
  nextEpisode: Asset;
  onWatchNextEpisode: () => void;
  onWatchCredits: () => void;
}

/**
 * Also the base of the ring, whose progress is 1 - seconds / 10 + 0.1: it begins at 0.1 with 10
 * seconds left and is full at 1 second left, not at 0, when the ring is already gone.
 */
const COUNTDOWN_SECONDS = 10;
/**
 * Shared by the tile and the image in it, so that the picture fills the tile exactly.
 */
const TILE = { width: 150, height: 85 };

/**
 * The theme may be undefined. Colours are then left out, and the radius becomes 0, since
 * Number(undefined) is NaN.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    texts: { alignItems: 'flex-end', gap: 4, marginBottom: 16 },
    counter: { fontSize: 15, lineHeight: 22, fontVariant: ['tabular-nums'] },
    name: { fontSize: 24, lineHeight: 32, textAlign: 'right' },
    place: { fontSize: 14, lineHeight: 20, textAlign: 'right', color: theme?.colors.white70 },
    // Upright a phone may have no room for both: the picture then comes first.
    row: {
      width: '100%',
      flexDirection: 'row',
      flexWrap: 'wrap-reverse',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: 20,
    },
    credits: { flexShrink: 1 },
    creditsLabel: { paddingHorizontal: 14 },
    tile: {
      ...TILE,
      borderRadius: Number(theme?.components.button.radius) || 0,
      backgroundColor: theme?.colors.white10,
      overflow: 'hidden',
    },
    play: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme?.colors.black40,
    },
    pressed: { backgroundColor: theme?.colors.black20 },
    ring: { position: 'absolute' },
  });

export function NextEpisodeFrame({ nextEpisode, onWatchNextEpisode, onWatchCredits }: NextEpisodeFrameProps) {
  const { t } = useTranslation();
  const style = useThemedStyles(styles);
  const { seconds, isCounting } = useCountdown(onWatchNextEpisode);
  // Both numbers must be there and not 0, or the line with season and episode is left out.
  const seasonIndex = nextEpisode.parent?.order;
  const episodeIndex = nextEpisode.order;
  // Without a thumbnail the tile keeps its background and stays pressable.
  const url = getAssetImageWithType(nextEpisode, ImageType.thumbnail)?.url;

  return (
    <EndingScene>
      <View style={style.texts} testID="NextEpisodeFrame">
        {isCounting && (
          <StyledText style={style.counter}>
            <Trans
              i18nKey="player.nextEpisodeCounter"
              values={{ seconds }}
              components={{ 1: <StyledText weight="bold" /> }}
            />
          </StyledText>
        )}
        <StyledText weight="bold" numberOfLines={2} style={style.name}>
          {nextEpisode.name}
        </StyledText>
        {!!seasonIndex && !!episodeIndex && (
          <StyledText style={style.place}>
            {t('asset.show.episodeOfSeason', { seasonIndex, episodeIndex })}
          </StyledText>
        )}
      </View>
      <View style={style.row}>
        <Button
          variant="transparent"
          enablePressOffline
          testID="NextEpisodeFrame__WatchCredits"
          outerContainerStyles={style.credits}
          containerStyle={style.creditsLabel}
          onPress={onWatchCredits}
        >
          {t('player.watchCredits')}
        </Button>
        <View style={style.tile}>
          {!!url && <Image source={{ uri: `${url}_350x197` }} style={TILE} />}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${t('player.nextEpisode')}: ${nextEpisode.name}`}
            testID="NextEpisodeFrame__WatchNextEpisode"
            onPress={onWatchNextEpisode}
            style={({ pressed }) => [style.play, pressed && style.pressed]}
          >
            <Icon name="Play" width={20} />
            {isCounting && (
              <CircularProgress
                size={40}
                strokeWidth={2}
                color="white"
                progress={1 - seconds / COUNTDOWN_SECONDS + 0.1}
                styles={style.ring}
              />
            )}
          </Pressable>
        </View>
      </View>
    </EndingScene>
  );
}

/** Runs only for a profile that wants the next episode to start by itself, and only while the viewer sees it. */
function useCountdown(onEnd: () => void) {
  const { store } = useVideoPlayerContext();
  const isAutomatic = isAutoplayTurnedOn(useSelector(selectCurrentProfile));
  const [seconds, setSeconds] = useState(COUNTDOWN_SECONDS);
  // Reaching zero also makes isCounting false, which stops the polling and removes the counter and
  // the ring. Without autoplay the seconds stay at 10, so this never becomes true.
  const isOver = seconds === 0;
  const isCounting = isAutomatic && !isOver;

  usePolling(
    () => {
      // Read at the tick rather than subscribed to, so changes between two ticks neither render
      // the frame again nor restart the interval.
      const state = store.getState();
      const isSeen = appState.current() === 'active' && !isModalOpen(state);
      const isPlaying = !state.isPaused && !selectIsLoading(state);
      // An ended film no longer plays, but its countdown has to go on. The app must still be in
      // the foreground with no modal open, ended or not. A tick that fails the test is dropped,
      // not made up for: after 4 watched seconds and a minute in the background, 6 are still left.
      const isWatched = isSeen && (isPlaying || state.isVideoEnded);
      if (isWatched) setSeconds((left) => Math.max(0, left - 1));
    },
    { interval: 1000, shouldRunPolling: isCounting },
  );

  // Holds the handler of the latest render. The effect below can then depend on isOver alone, and
  // a new function from the parent doesn't start the episode a second time.
  const latestEnd = useRef(onEnd);
  latestEnd.current = onEnd;
  useEffect(() => {
    if (isOver) latestEnd.current();
  }, [isOver]);

  return { seconds, isCounting };
}
