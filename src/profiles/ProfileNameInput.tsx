import { useTranslation } from 'react-i18next';
import { DarkTextInput } from '@/ui/inputs/DarkTextInput';
import { ErrorText } from '@/ui/inputs/ErrorText';

interface ProfileNameInputProps {
  name: string;
  setName: (name: string) => void;
  isMissing: boolean;
  testID: string;
  errorTestID?: string;
}

export function ProfileNameInput({ name, setName, isMissing, testID, errorTestID }: ProfileNameInputProps) {
  const { t } = useTranslation();
  return (
    <>
      <DarkTextInput
        value={name}
        onChangeText={setName}
        maxLength={30}
        placeholder={t('common.placeholders.name')}
        autoCapitalize="none"
        errored={isMissing}
        testID={testID}
      />
      <ErrorText testID={isMissing ? errorTestID : undefined}>
        {isMissing && t('errors.profileNameRequired')}
      </ErrorText>
    </>
  );
}
