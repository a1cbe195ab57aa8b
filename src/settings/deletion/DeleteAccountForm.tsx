import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { isEmail } from '@/auth/validators/validators';
import { selectUserEmail } from '@/core/user/selectors';
import { ProfileConfirmationBottomSheet } from '@/profiles/confirmation/ProfileConfirmationBottomSheet';
import { Button } from '@/ui/buttons/Button';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { EmailTextInput } from '@/ui/inputs/EmailTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { StyledText } from '@/ui/theme/StyledText';
import { DeletionStep } from './DeletionStep';
import type { DeletionRequest } from './useDeletion';

const REASON_MIN_LENGTH = 10;
const REASON_MAX_LENGTH = 200;

const looks = {
  fields: { alignSelf: 'stretch', marginTop: 12 },
  note: { marginTop: 8, marginBottom: 20, fontSize: 13, lineHeight: 18 },
} as const;

interface DeleteAccountFormProps {
  isDeleting: boolean;
  onDelete: (request: DeletionRequest) => void;
}

export function DeleteAccountForm({ isDeleting, onDelete }: DeleteAccountFormProps) {
  const { t } = useTranslation();
  const [email, setEmail] = useState(useSelector(selectUserEmail) ?? '');
  const [reason, setReason] = useState('');
  const [isChecked, setIsChecked] = useState(false);
  const [isConfirming, setIsConfirming] = useState(false);
  const isEmailWrong = !isEmail(email);
  const isReasonShort = reason.trim().length < REASON_MIN_LENGTH;
  const emailError = isChecked && isEmailWrong ? t('errors.invalidEmail') : undefined;
  const reasonError = isChecked && isReasonShort ? t('cancelMembership.form.reasonValidation') : undefined;

  const submit = () => {
    setIsChecked(true);
    if (!isEmailWrong && !isReasonShort) setIsConfirming(true);
  };

  return (
    <DeletionStep
      heading={t('cancelMembership.form.heading')}
      message={t('cancelMembership.form.message')}
      headingTestID="DeleteAccount__DeleteForm"
    >
      <View style={looks.fields}>
        <EmailTextInput
          value={email}
          onChangeText={setEmail}
          placeholder={t('common.placeholders.emailAddress')}
          error={emailError}
          testID="DeleteAccount__EmailInput"
        />
        <ErrorText>{emailError}</ErrorText>
        <DarkTextInput
          value={reason}
          onChangeText={setReason}
          placeholder={t('cancelMembership.form.reasonPlaceholder')}
          error={reasonError}
          maxLength={REASON_MAX_LENGTH}
          lengthInfo={`${reason.length}/${REASON_MAX_LENGTH}`}
          testID="DeleteAccount__ReasonInput"
        />
        <ErrorText>{reasonError}</ErrorText>
        <StyledText weight="bold" style={looks.note}>
          {t('cancelMembership.form.undoMessage')}
        </StyledText>
        <Button
          variant="warning"
          onPress={submit}
          disabled={!email || !reason}
          loading={isDeleting}
          testID="DeleteAccount__DeleteBtn"
        >
          {t('cancelMembership.form.button')}
        </Button>
      </View>
      <ProfileConfirmationBottomSheet
        isVisible={isConfirming}
        onClose={() => setIsConfirming(false)}
        onConfirmationSuccess={() => onDelete({ email, reason })}
        message={t('cancelMembership.form.passwordConfirmationMessage')}
      />
    </DeletionStep>
  );
}
