import { StyledText, type StyledTextProps } from '@/ui/theme/StyledText';

const look = { marginBottom: 8, fontSize: 13, lineHeight: 18, textTransform: 'uppercase' } as const;

/** The title of a section of a settings page. */
export const SettingsSubheader = ({ style, ...props }: StyledTextProps) => (
  <StyledText accessibilityRole="header" aria-level={2} color="grey" {...props} style={[look, style]} />
);
