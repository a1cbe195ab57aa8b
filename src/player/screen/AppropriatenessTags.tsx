/*
 * Fades the age rating and the content tags in over the start of a film and out again. The hook
 * below owns the opacity and whether anything is mounted, and the component just draws. Controls
 * that appear cut the fade short, and when they go it starts over with the seconds that are left.
 * The current second is read from the store when needed, so progress alone causes no render.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import type { Asset } from '@/common/asset';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

const SHOWN_SECONDS = 10;
const FADE = { duration: 300, useNativeDriver: false } as const;

/** Over bright pictures. */
const SHADOW = {
  textShadowColor: 'rgba(0, 0, 0, 0.6)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    corner: { position: 'absolute', top: 45, left: 25, right: 25, alignItems: 'flex-start' },
    rating: {
      ...SHADOW,
      fontSize: 15,
      borderBottomWidth: 1,
      borderBottomColor: theme?.colors.base,
      paddingBottom: 4,
      marginBottom: 6,
    },
    tags: { ...SHADOW, fontSize: 12, color: theme?.colors.white70 },
  });

/** For whom the film is, told in its first seconds while no controls are in the way. */
export function AppropriatenessTags({ asset }: { asset?: Asset }) {
  const style = useThemedStyles(styles);
  const { opacity, isVisible } = useOpeningAppearance();
  const rating = asset?.censorships?.name;
  const tags = asset?.appropriatenessTags?.join(', ');

  // An empty list of tags joins to '' and counts as none. Without a rating the tags move up into
  // the bold line.
  if (!isVisible || (!rating && !tags)) return null;
  return (
    <Animated.View style={[style.corner, { opacity }]} pointerEvents="none">
      <StyledText weight="bold" style={style.rating}>
        {rating ? `RATED ${rating}` : tags}
      </StyledText>
      {rating && tags ? <StyledText style={style.tags}>{tags}</StyledText> : null}
    </Animated.View>
  );
}

function useOpeningAppearance() {
  const { store } = useVideoPlayerContext();
  // The controls, or what has taken their place at the end of the film.
  const isCovered = useVideoPlayerState(
    ({ isOverlayVisible, isOverlayDisabled }) => isOverlayVisible || isOverlayDisabled,
  );
  const opacity = useRef(new Animated.Value(0)).current;
  const [isVisible, setIsVisible] = useState(true);
  // The first run counts from 0, so a film resumed at second 200 still shows its rating. Later
  // runs use the real second, and 200 is past the limit.
  const hasBegun = useRef(false);

  useEffect(() => {
    // Wherever the film begins, its first seconds are those.
    const currentSecond = hasBegun.current ? store.getState().currentSecond : 0;
    hasBegun.current = true;
    if (isCovered) {
      opacity.setValue(0);
      setIsVisible(false);
    } else if (currentSecond < SHOWN_SECONDS) {
      setIsVisible(true);
      // Uncovered at second 6, it has 4 seconds left: 500 ms of delay, 300 ms fading in, 4000 ms
      // standing, 300 ms fading out.
      const secondsLeft = SHOWN_SECONDS - currentSecond;
      Animated.sequence([
        Animated.timing(opacity, { ...FADE, toValue: 1, delay: 500 }),
        Animated.timing(opacity, { ...FADE, toValue: 0, delay: secondsLeft * 1000 }),
      ]).start(({ finished }) => finished && setIsVisible(false));
    }
    // Ends the running sequence with finished as false, so an interrupted fade can't hide the one
    // that follows.
    return () => opacity.stopAnimation();
  }, [isCovered, opacity, store]);

  return { opacity, isVisible };
}
