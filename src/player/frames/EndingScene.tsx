/*
 * Darkens the picture and sets its children at the bottom right, while the player's controls are
 * kept away. Mounting disables the overlay and fades the controls out; unmounting enables it
 * again. The gradient lets touches through, and so does the body outside its children.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCovering } from '@/platform/doubleTap';
import { SIDE_MARGIN } from '@/player/controls/sideMargin';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { createStyles } from '@/ui/theme/useTheme';

const style = createStyles({
  body: { position: 'absolute', right: SIDE_MARGIN, bottom: 40, alignItems: 'flex-end' },
});

/** Stands in the place of the controls, which can't be brought while there is something to see here. */
export function EndingScene({ children }: { children: ReactNode }) {
  // The body keeps 16 from the safe area: an inset of 44 puts its left edge at 60.
  const { left } = useSafeAreaInsets();
  const { store, setIsOverlayDisabled, fadeInControls, fadeOutControls } = useVideoPlayerContext();
  useCovering();

  useEffect(() => {
    setIsOverlayDisabled(true);
    fadeOutControls();
    return () => {
      setIsOverlayDisabled(false);
      // Asked at unmount, as the film may have ended meanwhile. Only then do the controls return
      // by themselves; during the credits they stay hidden.
      if (store.getState().isVideoEnded) fadeInControls();
    };
  }, [store, setIsOverlayDisabled, fadeInControls, fadeOutControls]);

  return (
    <>
      <LinearGradient
        colors={['rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.9)', '#000']}
        locations={[0, 0.8, 1]}
        style={StyleSheet.absoluteFill}
        pointerEvents="none"
      />
      <View style={[style.body, { left: left + 16 }]} pointerEvents="box-none">
        {children}
      </View>
    </>
  );
}
