import type { RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextInput } from 'react-native';
import { EmailTextInput } from '@/ui/inputs/EmailTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import type { TextField } from './useTextField';

interface EmailFieldProps {
  field: TextField;
  placeholder: string;
  nextInput: RefObject<TextInput | null>;
  testID: string;
}

export function EmailField({ field, placeholder, nextInput, testID }: EmailFieldProps) {
  const { t } = useTranslation();
  return (
    <>
      <EmailTextInput
        placeholder={placeholder}
        value={field.value}
        onChangeText={field.setValue}
        errored={!!field.error}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => nextInput.current?.focus()}
        testID={testID}
      />
      <ErrorText>{field.error && t(field.error)}</ErrorText>
    </>
  );
}
