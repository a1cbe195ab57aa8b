import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Button } from '@/ui/buttons/Button';
import { BottomModal } from '@/ui/modals/BottomModal';
import { ConfirmationFrame } from './ConfirmationFrame';
import { ProfilePasswordConfirmation } from './ProfilePasswordConfirmation';
import { ProfilePhoneConfirmation } from './ProfilePhoneConfirmation';
import { ProfileIdentityConfirmationMethods, useIdentityConfirmation } from './useIdentityConfirmation';

interface ProfileIdentityConfirmationProps {
  /** The account's owner has proved to be there. */
  onConfirmationSuccess: () => void;
  /** In place of the usual words above the password. */
  message?: string;
}

interface ProfileConfirmationBottomSheetProps extends ProfileIdentityConfirmationProps {
  isVisible: boolean;
  onClose: () => void;
}

const sheet = { backgroundColor: '#202020' };

export function ProfileConfirmationBottomSheet({
  isVisible,
  onClose,
  ...confirmation
}: ProfileConfirmationBottomSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomModal
      isVisible={isVisible}
      onClose={onClose}
      label={t('profile.confirmationRequired')}
      sheetStyle={sheet}
    >
      <ProfileIdentityConfirmation {...confirmation} />
    </BottomModal>
  );
}

function ProfileIdentityConfirmation({ onConfirmationSuccess, message }: ProfileIdentityConfirmationProps) {
  const { t } = useTranslation();
  const { userAvailableConfirmationMethods: methods, email, phoneNumber } = useIdentityConfirmation();
  const [chosen, setChosen] = useState<ProfileIdentityConfirmationMethods>();
  const onBackPress = methods.length > 1 ? () => setChosen(undefined) : undefined;
  const method = chosen ?? (methods.length === 1 ? methods[0] : undefined);

  if (method === ProfileIdentityConfirmationMethods.PASSWORD && email) {
    return <ProfilePasswordConfirmation {...{ email, onConfirmationSuccess, onBackPress, message }} />;
  }
  if (method === ProfileIdentityConfirmationMethods.PHONE && phoneNumber) {
    return <ProfilePhoneConfirmation {...{ phoneNumber, onConfirmationSuccess, onBackPress }} />;
  }
  return (
    <ConfirmationFrame title={t('profile.confirmationRequired')} text={t('profile.confirmationRequiredNote')}>
      {methods.length > 1 && <ProfileIdentityConfirmationMethodSelector onSelect={setChosen} />}
    </ConfirmationFrame>
  );
}

const { PHONE, PASSWORD } = ProfileIdentityConfirmationMethods;
const entries = [
  { method: PHONE, text: 'profile.confirmWithPhone', testID: 'AuthConfirmation__ConfirmWithPhoneButton' },
  {
    method: PASSWORD,
    text: 'profile.confirmWithPassword',
    testID: 'AuthConfirmation__ConfirmWithPasswordButton',
  },
];

function ProfileIdentityConfirmationMethodSelector({
  onSelect,
}: {
  onSelect: (method: ProfileIdentityConfirmationMethods) => void;
}) {
  const { t } = useTranslation();
  return entries.map(({ method, text, testID }) => (
    <Button
      key={method}
      variant="secondary"
      enablePressOffline
      onPress={() => onSelect(method)}
      outerContainerStyles={{ marginBottom: 12 }}
      testID={testID}
    >
      {t(text)}
    </Button>
  ));
}
