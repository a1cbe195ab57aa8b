/*
 * Puts the name of a setting beside its dropdown, and the selected option's subLabel below. The
 * name is also what a screen reader says for the dropdown.
 */
import { View } from 'react-native';
import { Dropdown, type DropdownProps } from './Dropdown';
import { SettingsDropdownSubInfo, SettingsRow, SettingsText } from './SettingsRowParts';

interface SettingRowDropdownItemProps<Value extends string>
  extends Pick<DropdownProps<Value>, 'options' | 'selectedOption' | 'onChange'> {
  text: string;
}

export function SettingRowDropdownItem<Value extends string>({
  text,
  ...dropdown
}: SettingRowDropdownItemProps<Value>) {
  // The empty object stands in while nothing is selected, since undefined can't be destructured.
  const { subLabel } = dropdown.selectedOption ?? {};
  return (
    <View>
      <SettingsRow>
        <SettingsText>{text}</SettingsText>
        <Dropdown {...dropdown} accessibilityLabel={text} />
      </SettingsRow>
      {!!subLabel && <SettingsDropdownSubInfo>{subLabel}</SettingsDropdownSubInfo>}
    </View>
  );
}
