/*
 * Shows the position in the title as a slider, with the current and the total time beneath it.
 * Starting to drag holds the television, dragging changes the time shown here, and letting go
 * moves to the chosen second and then asks for playback again.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { SEEK_TIME, toHHmmss } from '@/common/timeFormats';
import { Slider } from '@/ui/inputs/Slider';
import { useSlider } from '@/ui/inputs/useSlider';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { hold, play } from './commands';

interface TimelineProps {
  currentSecond: number;
  duration: number;
  moveTo: (second: number) => void;
}

const style = createStyles({
  area: { width: '90%' },
  slider: { height: 44 },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { fontSize: 13, lineHeight: 18, fontVariant: ['tabular-nums'] },
});

const COLORS = { filled: 'white', track: '#7d7d7d' };

export function Timeline({ currentSecond, duration, moveTo }: TimelineProps) {
  const { t } = useTranslation();
  // The second under the finger takes precedence over the reported one in the text below; it is
  // read with ??, so that a drag to 0 still counts.
  const { temporarySecond, setTemporarySecond } = useSlider(currentSecond);
  return (
    <View style={style.area}>
      <Slider
        value={currentSecond}
        maximumValue={duration}
        step={SEEK_TIME}
        formatValue={toHHmmss}
        accessibilityLabel={t('player.position')}
        testID="Chromecast__TimelineSlider"
        colors={COLORS}
        style={style.slider}
        onSlidingStart={hold}
        onValueChange={setTemporarySecond}
        onSlidingComplete={(second) => {
          moveTo(second);
          // Sends nothing while the television is idle or loading, just as hold does, because the
          // title then goes on by itself.
          play();
        }}
      />
      <View style={style.times}>
        <StyledText style={style.time} testID="Chromecast__CurrentTimeText">
          {toHHmmss(temporarySecond ?? currentSecond)}
        </StyledText>
        <StyledText style={style.time}>{toHHmmss(duration)}</StyledText>
      </View>
    </View>
  );
}
