/*
 * Asks for the PIN of a profile and reports a match through onPinCorrect. There is no button:
 * `change` runs at each edit and compares the entry with the PIN in the profile once it has its
 * full length.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { CodeInputType } from '@/common/constants';
import type { Profile } from '@/core/user/records';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { StyledText } from '@/ui/theme/StyledText';
import { getProfileAvatarVariant } from './getProfileAvatarVariant';
import { ProfileAvatar } from './ProfileAvatar';
import { PIN_LENGTH } from './pin';

interface ProfilePinFormProps {
  profile: Profile;
  onPinCorrect: () => void;
}

const looks = {
  form: { alignItems: 'center', width: '100%', maxWidth: 320 },
  title: { marginTop: 24, marginBottom: 28, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  // With room for the error, so that nothing moves when it appears.
  code: { width: '100%', minHeight: 100 },
} as const;

export function ProfilePinForm({ profile, onPinCorrect }: ProfilePinFormProps) {
  const { t } = useTranslation();
  const [pin, setPin] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  // With the PIN 2580, an entry of "258" just fills the cells, "2581" sets the error and keeps the
  // digits for correction, and "2580" is reported to the parent.
  const change = (typed: string) => {
    setPin(typed);
    // Leaves isWrong alone, so the message stays while digits are deleted and goes with the right
    // PIN.
    if (typed.length < PIN_LENGTH) return;
    if (typed !== profile.pin) {
      setIsWrong(true);
      return;
    }
    onPinCorrect();
    // Emptied so that the digits don't linger if the form stays mounted after the match.
    setPin('');
    setIsWrong(false);
  };

  return (
    <View style={looks.form}>
      <ProfileAvatar name={profile.name} variant={getProfileAvatarVariant(profile.maturityRating)} />
      <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
        {t('profile.enterPIN')}
      </StyledText>
      <View style={looks.code}>
        <CodeInput
          masked
          autofocus
          type={CodeInputType.PIN_VALIDATION}
          cellCount={PIN_LENGTH}
          value={pin}
          setValue={change}
          error={isWrong ? t('profile.wrongPin') : undefined}
          accessibilityLabel={t('profile.enterPIN')}
          testID="ProfileSelector__PinInput"
        />
      </View>
    </View>
  );
}
