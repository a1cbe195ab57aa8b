/*
 * Draws one choice of a radio group, with a check mark while it is active and faded while it
 * isn't. It keeps no state: the caller decides what is active and what a press does.
 */
import { TouchArea } from '@/platform/touchArea';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface SubtitlesItemProps {
  text: string;
  isActive: boolean;
  onPress: () => void;
  /**
   * Independent of isActive: the "Off" row in Subtitles can be checked and still take presses.
   */
  disabled?: boolean;
}

const style = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  faint: { opacity: 0.6 },
  text: { flexShrink: 1, fontSize: 16, lineHeight: 23 },
});

export const SubtitlesItem = ({ text, isActive, onPress, disabled }: SubtitlesItemProps) => (
  <TouchArea
    testID="Chromecast__SubtitlesItem"
    accessibilityRole="radio"
    accessibilityState={{ checked: isActive }}
    disabled={disabled}
    onPress={onPress}
    style={[style.row, !isActive && style.faint]}
  >
    <StyledText style={style.text}>{text}</StyledText>
    {isActive && <Icon name="Check" width={20} />}
  </TouchArea>
);
