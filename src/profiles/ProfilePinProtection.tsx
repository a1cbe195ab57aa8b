/*
 * Shows a switch for the PIN protection and, while it is on, the cells for the digits. The PIN and
 * its error belong to the parent, but the switch has its own state, because an empty PIN can mean
 * both "off" and "just switched on".
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { CodeInputType } from '@/common/constants';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { SettingsRowSwitchItem } from '@/ui/rows/SettingsRowSwitchItem';
import { PIN_LENGTH } from './pin';

interface ProfilePinProtectionProps {
  pin: string;
  setPin: (pin: string) => void;
  error?: string;
  setError: (error?: string) => void;
  inputTestID?: string;
  switchTestID?: string;
}

const cells = { alignSelf: 'center', width: '80%', maxWidth: 280, marginTop: 20 } as const;

export function ProfilePinProtection({
  pin,
  setPin,
  error,
  setError,
  inputTestID,
  switchTestID,
}: ProfilePinProtectionProps) {
  const { t } = useTranslation();
  const [isOn, setIsOn] = useState(pin !== '');
  // The PIN of an earlier save may come while the form is open.
  useEffect(() => {
    // Works in one direction only: if an empty PIN switched it off, deleting the last digit would
    // take the cells away.
    if (pin) setIsOn(true);
  }, [pin]);
  const title = t('parentalControlSettings.parentalControlPIN');

  // The PIN is emptied either way, so switching off and on again starts afresh. The error goes
  // too, as it spoke of the old digits.
  const toggle = (isSwitchedOn: boolean) => {
    setIsOn(isSwitchedOn);
    setPin('');
    setError(undefined);
  };

  // Anything but digits is dropped on entry: "12a4" becomes "124", which the parent then counts as
  // three.
  return (
    <>
      <SettingsRowSwitchItem
        text={title}
        subText={t('parentalControlSettings.parentalControlPINDescription')}
        value={isOn}
        onChange={toggle}
        testID={switchTestID}
      />
      {isOn && (
        <View style={cells}>
          <CodeInput
            masked
            // Switched on just now, the cells may stand below the screen's edge.
            autofocus={!pin}
            type={CodeInputType.PIN_MANAGE}
            cellCount={PIN_LENGTH}
            value={pin}
            setValue={(typed) => setPin(typed.replace(/\D/g, ''))}
            error={error}
            accessibilityLabel={title}
            testID={inputTestID}
          />
        </View>
      )}
    </>
  );
}
