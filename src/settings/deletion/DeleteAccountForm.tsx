/*
 * Collects an email and a reason, and passes them to onDelete once the user has confirmed. The
 * delete button first checks both fields; if they pass, the confirmation sheet opens, and its
 * success callback hands over the values. The request itself belongs to the parent, which reports
 * its progress through isDeleting.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { EmailField } from '@/auth/shared/EmailField';
import { checkForm, useTextField } from '@/auth/shared/useTextField';
import { isEmail } from '@/auth/validators/validators';
import { selectUserEmail } from '@/core/user/selectors';
import { ProfileConfirmationBottomSheet } from '@/profiles/confirmation/ProfileConfirmationBottomSheet';
import { Button } from '@/ui/buttons/Button';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { StyledText } from '@/ui/theme/StyledText';
import { DeletionStep } from './DeletionStep';
import type { DeletionRequest } from './useDeletion';

/**
 * Applies to the trimmed text, so ten spaces don't make a reason.
 */
const REASON_MIN_LENGTH = 10;
/**
 * Applies to the text as typed: spaces at either end count towards this limit and show in the
 * counter, though they don't help to reach the minimum.
 */
const REASON_MAX_LENGTH = 200;

const looks = {
  fields: { alignSelf: 'stretch', marginTop: 12 },
  note: { marginTop: 8, marginBottom: 20, fontSize: 13, lineHeight: 18 },
} as const;

/**
 * Like checkReason, returns a translation key and not a finished text, or undefined when the input
 * is fine. The key is translated when the error is drawn.
 */
const checkEmail = (text: string) => (isEmail(text) ? undefined : 'errors.invalidEmail');
const checkReason = (text: string) =>
  text.trim().length < REASON_MIN_LENGTH ? 'cancelMembership.form.reasonValidation' : undefined;

interface DeleteAccountFormProps {
  isDeleting: boolean;
  /**
   * Called after the confirmation, not at the press of the delete button. The reason is passed on
   * as the field holds it, without the trimming used in the check.
   */
  onDelete: (request: DeletionRequest) => void;
}

export function DeleteAccountForm({ isDeleting, onDelete }: DeleteAccountFormProps) {
  const { t } = useTranslation();
  const email = useTextField(checkEmail, useSelector(selectUserEmail));
  const reason = useTextField(checkReason);
  // Translated once because it is used twice, to mark the input and as the text below it. Without
  // an error there is no key to translate, and the value stays falsy.
  const reasonError = reason.error && t(reason.error);
  // Becomes true only after checkForm has accepted both fields, and false again through the
  // sheet's onClose. Opening the sheet sends nothing yet.
  const [isConfirming, setIsConfirming] = useState(false);

  // The delete button is disabled only while a field is empty. A reason of one letter can
  // therefore be submitted, and it is checkForm that stops it.
  return (
    <DeletionStep
      heading={t('cancelMembership.form.heading')}
      message={t('cancelMembership.form.message')}
      headingTestID="DeleteAccount__DeleteForm"
    >
      <View style={looks.fields}>
        <EmailField
          field={email}
          placeholder={t('common.placeholders.emailAddress')}
          next={reason}
          testID="DeleteAccount__EmailInput"
        />
        <DarkTextInput
          ref={reason.input}
          value={reason.value}
          onChangeText={reason.setValue}
          placeholder={t('cancelMembership.form.reasonPlaceholder')}
          error={reasonError}
          maxLength={REASON_MAX_LENGTH}
          lengthInfo={`${reason.value.length}/${REASON_MAX_LENGTH}`}
          testID="DeleteAccount__ReasonInput"
        />
        <ErrorText>{reasonError}</ErrorText>
        <StyledText weight="bold" style={looks.note}>
          {t('cancelMembership.form.undoMessage')}
        </StyledText>
        <Button
          variant="warning"
          onPress={() => checkForm(email, reason) && setIsConfirming(true)}
          disabled={!email.value || !reason.value}
          loading={isDeleting}
          testID="DeleteAccount__DeleteBtn"
        >
          {t('cancelMembership.form.button')}
        </Button>
      </View>
      <ProfileConfirmationBottomSheet
        isVisible={isConfirming}
        onClose={() => setIsConfirming(false)}
        onConfirmationSuccess={() => onDelete({ email: email.value, reason: reason.value })}
        message={t('cancelMembership.form.passwordConfirmationMessage')}
      />
    </DeletionStep>
  );
}
