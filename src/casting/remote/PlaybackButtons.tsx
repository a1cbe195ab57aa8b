/*
 * The row with play or pause in the middle and, where seeking is allowed, a skip button on either
 * side. Position and duration come from the parent, while paused and buffering are read from the
 * media status here. A skip is turned into an absolute second before it leaves through `moveTo`;
 * play and pause go directly to the shared command.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { getSeekedTime, SeekOptions } from '@/common/timeFormats';
import { MediaPlayerState } from '@/platform/cast';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { createStyles } from '@/ui/theme/useTheme';
import { isMediaBuffering, playOrPause } from './commands';
import { useMediaStatus } from './mediaStatus';

interface PlaybackButtonsProps {
  canSeek: boolean;
  currentSecond: number;
  /**
   * May be missing when neither the television nor the asset tells a length; it is passed on to
   * `getSeekedTime` as it is.
   */
  duration?: number;
  moveTo: (second: number) => void;
}

/**
 * Used for the icon and for the box around it, so that the two stay equal.
 */
const SIZE = 100;

const style = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 28, marginVertical: 16 },
  large: { width: SIZE, height: SIZE },
});

export function PlaybackButtons({ canSeek, currentSecond, duration, moveTo }: PlaybackButtonsProps) {
  const { t } = useTranslation();
  const isPaused = useMediaStatus((status) => status?.playerState === MediaPlayerState.PAUSED);
  // Blocks the middle button until the television has caught up; the skip buttons stay usable
  // meanwhile.
  const isBuffering = useMediaStatus((status) => isMediaBuffering(status?.playerState));
  // Counts from the position of the latest render, so two presses before the next one both aim at
  // the same second.
  const skip = (seekOption: SeekOptions) => {
    const second = getSeekedTime({ currentSecond, duration, seekOption });
    // At the end the next episode may have begun there, and would be sent to its own end.
    if (second !== currentSecond) moveTo(second);
  };

  return (
    <View style={style.row}>
      {canSeek && (
        <IconButton
          icon={<Icon name="Rewind" width={30} />}
          accessibilityLabel={t('player.seekBackward')}
          hitSlop={10}
          testID="Chromecast__SkipBackwardButton"
          onPress={() => skip(SeekOptions.BACKWARD)}
        />
      )}
      <IconButton
        icon={<Icon name={isPaused ? 'Play' : 'Pause'} width={SIZE} />}
        accessibilityLabel={isPaused ? t('player.play') : t('player.pause')}
        customStyles={style.large}
        disabled={isBuffering}
        testID="Chromecast__PlayPauseButton"
        onPress={playOrPause}
      />
      {canSeek && (
        <IconButton
          icon={<Icon name="Forward" width={30} />}
          accessibilityLabel={t('player.seekForward')}
          hitSlop={10}
          testID="Chromecast__SkipForwardButton"
          onPress={() => skip(SeekOptions.FORWARD)}
        />
      )}
    </View>
  );
}
