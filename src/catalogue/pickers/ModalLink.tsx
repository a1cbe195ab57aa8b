/*
 * Draws one tappable line of centred text for a picker's list and passes the press handler, test
 * id and accessibility props on to the touchable.
 */
import { TouchableWrapper, type TouchableWrapperProps } from '@/ui/buttons/TouchableWrapper';
import { StyledText } from '@/ui/theme/StyledText';

interface ModalLinkProps
  extends Pick<TouchableWrapperProps, 'testID' | 'accessibilityRole' | 'accessibilityState'> {
  text: string;
  /**
   * Undefined falls back to '#888888', so a caller can pass undefined for a choice that isn't
   * active.
   */
  color?: string;
  onPress: () => void;
}

const looks = {
  row: { minWidth: 200, paddingVertical: 20, paddingHorizontal: 24 },
  text: { fontSize: 20, lineHeight: 26, textAlign: 'center', textTransform: 'capitalize' },
} as const;

/** One choice of a picker that fills the screen. */
export const ModalLink = ({ text, color = '#888888', ...touchable }: ModalLinkProps) => (
  <TouchableWrapper hitSlop={5} {...touchable} style={looks.row}>
    <StyledText style={[looks.text, { color }]}>{text}</StyledText>
  </TouchableWrapper>
);
