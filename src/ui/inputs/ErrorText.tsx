import { colors } from '@/ui/theme/fixedStyles';
import { StyledText, type StyledTextProps } from '@/ui/theme/StyledText';

const LINE_HEIGHT = 16;
const look = {
  minHeight: LINE_HEIGHT,
  marginVertical: 4,
  fontSize: 12,
  lineHeight: LINE_HEIGHT,
  color: colors.error,
};

export const ErrorText = ({ style, ...props }: StyledTextProps) => (
  <StyledText accessibilityLiveRegion="polite" {...props} style={[look, style]} />
);
