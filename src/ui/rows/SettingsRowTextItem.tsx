/*
 * Shows a setting that can only be read: its name, its value at the other end of the row, and an
 * explanation below if there is one.
 */
import { View } from 'react-native';
import { SettingsRow, SettingsSubText, SettingsText, SettingsTextValue } from './SettingsRowParts';

interface SettingsRowTextItemProps {
  text: string;
  value?: string;
  subText?: string;
}

export const SettingsRowTextItem = ({ text, value, subText }: SettingsRowTextItemProps) => (
  <View>
    <SettingsRow>
      <SettingsText>{text}</SettingsText>
      <SettingsTextValue>{value}</SettingsTextValue>
    </SettingsRow>
    {!!subText && <SettingsSubText>{subText}</SettingsSubText>}
  </View>
);
