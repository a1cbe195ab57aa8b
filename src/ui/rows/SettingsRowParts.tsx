/*
 * Gives the rows of the settings a common look: the row itself, its name and value, and the
 * smaller texts below it.
 */
import { View, type ViewProps } from 'react-native';
import { StyledText, type StyledTextProps } from '@/ui/theme/StyledText';

const row = {
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: 16,
} as const;
/**
 * The name and the value may both shrink, so that long ones wrap inside the row instead of pushing
 * the other out.
 */
const looks = {
  text: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  value: {
    flexShrink: 1,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'right',
    color: 'rgba(255, 255, 255, 0.5)',
  },
  subText: { width: '75%', marginTop: 4, fontSize: 13, lineHeight: 18, color: 'rgba(255, 255, 255, 0.5)' },
  dropdownSubInfo: {
    alignSelf: 'flex-end',
    maxWidth: '60%',
    marginTop: 8,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'right',
    opacity: 0.5,
  },
} as const;

/**
 * The caller's style comes after the common one, here as in the parts below, so { fontSize: 18 }
 * changes the size and keeps the line height of 20.
 */
export const SettingsText = ({ style, ...props }: StyledTextProps) => (
  <StyledText {...props} style={[looks.text, style]} />
);
export const SettingsTextValue = ({ style, ...props }: StyledTextProps) => (
  <StyledText {...props} style={[looks.value, style]} />
);
export const SettingsSubText = ({ style, ...props }: StyledTextProps) => (
  <StyledText {...props} style={[looks.subText, style]} />
);
export const SettingsDropdownSubInfo = ({ style, ...props }: StyledTextProps) => (
  <StyledText {...props} style={[looks.dropdownSubInfo, style]} />
);
export const SettingsRow = ({ style, ...props }: ViewProps) => <View {...props} style={[row, style]} />;
