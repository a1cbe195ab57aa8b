/*
 * Offers to skip the stretch of film under the current position, or skips it at once where the
 * profile's settings say so. Both ways hand the same frame to onFrameSkip, which does the actual
 * work.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Frame } from '@/common/asset';
import { selectCurrentProfile } from '@/core/user/selectors';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { Button } from '@/ui/buttons/Button';
import { isSettingTurnedOn } from './playbackSettings';

interface SkipButtonProps {
  frame: Frame;
  onFrameSkip: (frame: Frame) => void;
}

/** Presses itself for a profile that wants it so. */
export function SkipButton({ frame, onFrameSkip }: SkipButtonProps) {
  const { t } = useTranslation();
  // Only an intro or a recap has such a setting; a frame of another type gets the button.
  const isAutomatic = isSettingTurnedOn(frame.type, useSelector(selectCurrentProfile));
  const isInErrorState = useVideoPlayerState((state) => state.isInErrorState);

  // Runs after the render, since skipping changes the player's state. It runs again for a new
  // frame, and also when the setting is turned on while the button is in view.
  useEffect(() => {
    if (isAutomatic) onFrameSkip(frame);
  }, [isAutomatic, frame, onFrameSkip]);

  if (isAutomatic) return null;
  return (
    <View testID={`SkipButton__${frame.type}__Wrapper`} style={{ opacity: isInErrorState ? 0.2 : 1 }}>
      <Button
        variant="secondary"
        enablePressOffline
        testID={`SkipButton__${frame.type}`}
        onPress={() => onFrameSkip(frame)}
      >
        {t(`asset.frames.skip_${frame.type}`, t('common.skip'))}
      </Button>
    </View>
  );
}
