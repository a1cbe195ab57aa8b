/*
 * Renders the name field shared by the forms that create and edit a profile, with the message for
 * a missing name below it.
 */
import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextInput } from 'react-native';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';

interface ProfileNameInputProps {
  name: string;
  setName: (name: string) => void;
  isMissing: boolean;
  testID: string;
  errorTestID?: string;
  ref?: Ref<TextInput>;
}

export function ProfileNameInput({
  name,
  setName,
  isMissing,
  testID,
  errorTestID,
  ref,
}: ProfileNameInputProps) {
  const { t } = useTranslation();
  // The parent decides when a name counts as missing; typing alone clears nothing here. Without an
  // error the message's test ID is withheld too, so tests can't find an empty one.
  const error = isMissing ? t('errors.profileNameRequired') : undefined;
  return (
    <>
      <DarkTextInput
        ref={ref}
        value={name}
        onChangeText={setName}
        maxLength={30}
        placeholder={t('common.placeholders.name')}
        autoCapitalize="none"
        error={error}
        testID={testID}
      />
      <ErrorText testID={error && errorTestID}>{error}</ErrorText>
    </>
  );
}
