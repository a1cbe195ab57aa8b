/*
 * Shows a setting as a switch with its name, and an explanation below if there is one. The switch
 * follows value, so the owner has to store what onChange reports, or it turns back.
 */
import { Switch, View } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';
import { SettingsRow, SettingsSubText, SettingsText } from './SettingsRowParts';

interface SettingsRowSwitchItemProps {
  text: string;
  value: boolean;
  onChange: (value: boolean) => void;
  subText?: string;
  testID?: string;
}

/**
 * Shrunk towards the right, it stays flush with the end of the row; around its middle it would
 * stand off by a tenth of its width.
 */
const small = { transform: [{ scale: 0.8 }], transformOrigin: 'right' };

export function SettingsRowSwitchItem({
  text,
  value,
  onChange,
  subText,
  testID,
}: SettingsRowSwitchItemProps) {
  const theme = useTheme();
  return (
    <View>
      <SettingsRow>
        <SettingsText>{text}</SettingsText>
        <Switch
          accessibilityLabel={text}
          accessibilityHint={subText}
          value={value}
          onValueChange={onChange}
          trackColor={{ false: 'rgba(255, 255, 255, 0.2)', true: theme?.colors.base }}
          thumbColor="white"
          style={small}
          testID={testID}
        />
      </SettingsRow>
      {!!subText && <SettingsSubText>{subText}</SettingsSubText>}
    </View>
  );
}
