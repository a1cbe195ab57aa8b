import { type ReactNode, useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { bringsControls } from '@/platform/doubleTap';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';

/** A touch gives the focus to what it hits within this many milliseconds. */
const TOUCH_FOCUS_MS = 100;

/**
 * The picture takes the taps that hit no control, and brings the controls when the keyboard comes by. It lies beside
 * the controls, because a screen reader reaches nothing inside a button.
 */
export function PictureSurface({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const { fadeInControls, handleOnToggleControls } = useVideoPlayerContext();
  const isOverlayVisible = useVideoPlayerState((state) => state.isOverlayVisible);
  const surface = useRef<View>(null);
  const lastTouch = useRef(0);
  const isKeyboardInside = useRef(false);

  useEffect(() => {
    if (isOverlayVisible || !isKeyboardInside.current) return;
    // The focused control has just gone.
    lastTouch.current = Date.now();
    surface.current?.focus();
  }, [isOverlayVisible]);

  return (
    <View
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponderCapture={() => {
        lastTouch.current = Date.now();
        return false;
      }}
      onFocus={() => {
        if (Date.now() - lastTouch.current < TOUCH_FOCUS_MS) return;
        isKeyboardInside.current = true;
        fadeInControls();
      }}
      onBlur={() => {
        isKeyboardInside.current = false;
      }}
    >
      <Pressable
        {...bringsControls}
        ref={surface}
        style={[StyleSheet.absoluteFill, { cursor: 'auto' }]}
        accessibilityRole="button"
        accessibilityLabel={t('player.toggleControls')}
        testID="VideoPlayer__Picture"
        onPress={handleOnToggleControls}
      />
      {children}
    </View>
  );
}
