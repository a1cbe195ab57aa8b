/*
 * Binds an email input to one `TextField`: typing goes to its setter, its translated error goes to
 * both the input and the text below, and the keyboard's submit key moves the focus to `next`.
 */
import { useTranslation } from 'react-i18next';
import { EmailTextInput } from '@/ui/inputs/EmailTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import type { TextField } from './useTextField';

interface EmailFieldProps {
  field: TextField;
  placeholder: string;
  next: TextField;
  testID: string;
}

export function EmailField({ field, placeholder, next, testID }: EmailFieldProps) {
  const { t } = useTranslation();
  // Undefined until `check()` has run on the field, so an untouched form shows no error.
  const error = field.error && t(field.error);
  return (
    <>
      <EmailTextInput
        ref={field.input}
        placeholder={placeholder}
        value={field.value}
        onChangeText={field.setValue}
        error={error}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => next.input.current?.focus()}
        testID={testID}
      />
      <ErrorText>{error}</ErrorText>
    </>
  );
}
