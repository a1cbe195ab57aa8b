import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { checkForm } from '../shared/useTextField';
import { PhoneField } from './PhoneField';
import { usePhoneField } from './usePhoneField';
import { usePhoneLookup } from './usePhoneLookup';

interface PhoneFormProps {
  isRegistering: boolean;
  /** Called with a proper number, before a code is asked for. */
  onSubmit: (phoneNumber: string) => void;
  inputTestID: string;
  buttonTestID: string;
}

/** Takes a phone number; the code that is sent to it has a page of its own. */
export function PhoneForm({ isRegistering, onSubmit, inputTestID, buttonTestID }: PhoneFormProps) {
  const { t } = useTranslation();
  const field = usePhoneField();
  const { lookUp, isBusy, errorMessage } = usePhoneLookup({ isRegistering });

  const submit = () => {
    if (!checkForm(field) || isBusy) return;
    onSubmit(field.phoneNumber);
    lookUp(field.phoneNumber);
  };

  return (
    <View>
      <PhoneField
        field={field}
        errorMessage={errorMessage && t(errorMessage)}
        onSubmit={submit}
        testID={inputTestID}
      />
      <Button
        outerContainerStyles={{ marginTop: 16 }}
        disabled={isBusy}
        loading={isBusy}
        onPress={submit}
        testID={buttonTestID}
      >
        {t('common.continue')}
      </Button>
    </View>
  );
}
