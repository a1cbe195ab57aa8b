/*
 * Provides the rows of the settings menu and the text inside them as thin layers over the shared
 * touchable and text components. Other props pass straight through, and the caller's style comes
 * last, so it wins where both set the same property.
 */
import { TouchableWrapper, type TouchableWrapperProps } from '@/ui/buttons/TouchableWrapper';
import { StyledText, type StyledTextProps } from '@/ui/theme/StyledText';

const looks = {
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 70,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.1)',
  },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
} as const;

/** A row of the settings' menu. */
export const SettingsItem = ({ style, ...props }: TouchableWrapperProps) => (
  <TouchableWrapper {...props} style={[looks.item, style]} />
);

/**
 * Weight and line count stand before the spread, so a caller can replace them, as AppExternalLinks
 * does with a medium weight.
 */
export const SettingItemText = ({ style, ...props }: StyledTextProps) => (
  <StyledText weight="bold" numberOfLines={2} {...props} style={[looks.text, style]} />
);
