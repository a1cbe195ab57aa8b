/*
 * A slider for the television's volume, from 0 to 1 in steps of 0.1. The reported volume and the
 * command that changes it go into useTarget; the slider shows the value that comes back and sets a
 * new one when it is let go, not while it moves.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { Slider } from '@/ui/inputs/Slider';
import { createStyles } from '@/ui/theme/useTheme';
import { changeVolume } from './commands';
import { useMediaStatus } from './mediaStatus';
import { useTarget } from './useTarget';

const style = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 24 },
  slider: { flex: 1, height: 44 },
});

/**
 * Rounds because a product such as 0.29 * 100 comes out as 28.999999999999996.
 */
const toPercent = (volume: number) => `${Math.round(volume * 100)} %`;

export function VolumeControl() {
  const { t } = useTranslation();
  // Without a status the volume counts as 0.
  const reportedVolume = useMediaStatus((status) => status?.volume ?? 0);
  const [volume, setVolume] = useTarget(reportedVolume, changeVolume);
  return (
    <View style={style.row} testID="Chromecast__VolumeControlModal">
      <Icon name="VolumeOff" width={35} />
      <Slider
        value={volume}
        maximumValue={1}
        step={0.1}
        formatValue={toPercent}
        accessibilityLabel={t('chromecast.volume')}
        testID="Chromecast__VolumeControlModal__VolumeSlider"
        style={style.slider}
        onSlidingComplete={setVolume}
      />
      <Icon name="Volume" width={35} />
    </View>
  );
}
