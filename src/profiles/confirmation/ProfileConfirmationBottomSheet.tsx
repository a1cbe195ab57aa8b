import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { selectSupportEmail } from '@/core/settings/selectors';
import { links } from '@/platform/links';
import { Button } from '@/ui/buttons/Button';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { BottomModal } from '@/ui/modals/BottomModal';
import { MODAL_CHANGE } from '@/ui/modals/modalChange';
import { ConfirmationFrame } from './ConfirmationFrame';
import { ProfilePasswordConfirmation } from './ProfilePasswordConfirmation';
import { ProfilePhoneConfirmation } from './ProfilePhoneConfirmation';
import { ProfileSocialConfirmation } from './ProfileSocialConfirmation';
import { ProfileIdentityConfirmationMethods, useIdentityConfirmation } from './useIdentityConfirmation';

interface ConfirmationProps {
  /** The account's owner has proved to be there. */
  onConfirmationSuccess: () => void;
  onClose: () => void;
  /** In place of the usual words above the password. */
  message?: string;
}

interface ProfileConfirmationBottomSheetProps extends ConfirmationProps {
  isVisible: boolean;
}

const sheet = { backgroundColor: '#202020' };

export function ProfileConfirmationBottomSheet({
  isVisible,
  onClose,
  onConfirmationSuccess,
  message,
}: ProfileConfirmationBottomSheetProps) {
  const { t } = useTranslation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // It closes first, since what follows may close the modal around it or open another one.
  const succeed = () => {
    onClose();
    timer.current = setTimeout(onConfirmationSuccess, MODAL_CHANGE);
  };

  return (
    <BottomModal
      isVisible={isVisible}
      onClose={onClose}
      label={t('profile.confirmationRequired')}
      sheetStyle={sheet}
    >
      <ProfileIdentityConfirmation onConfirmationSuccess={succeed} onClose={onClose} message={message} />
    </BottomModal>
  );
}

const { PASSWORD, PHONE, SOCIAL } = ProfileIdentityConfirmationMethods;

function ProfileIdentityConfirmation({ onConfirmationSuccess, onClose, message }: ConfirmationProps) {
  const {
    userAvailableConfirmationMethods: methods,
    email,
    phoneNumber,
    currentSocialProvider: provider,
  } = useIdentityConfirmation();
  const [chosen, setChosen] = useState<ProfileIdentityConfirmationMethods>();
  const onBackPress = methods.length > 1 ? () => setChosen(undefined) : undefined;
  const method = chosen ?? (methods.length === 1 ? methods[0] : undefined);

  if (methods.length === 0) return <NoConfirmation />;
  if (method === PASSWORD && email) {
    return <ProfilePasswordConfirmation {...{ email, onConfirmationSuccess, onBackPress, message }} />;
  }
  if (method === PHONE && phoneNumber) {
    return <ProfilePhoneConfirmation {...{ phoneNumber, onConfirmationSuccess, onBackPress }} />;
  }
  if (method === SOCIAL && provider) {
    return <ProfileSocialConfirmation {...{ provider, onConfirmationSuccess, onBackPress, onClose }} />;
  }
  return <ProfileIdentityConfirmationMethodSelector methods={methods} onSelect={setChosen} />;
}

const entries = {
  [PHONE]: { text: 'profile.confirmWithPhone', testID: 'AuthConfirmation__ConfirmWithPhoneButton' },
  [PASSWORD]: { text: 'profile.confirmWithPassword', testID: 'AuthConfirmation__ConfirmWithPasswordButton' },
  [SOCIAL]: { text: 'profile.confirmWithSocial', testID: 'AuthConfirmation__ConfirmWithSocialButton' },
};

function ProfileIdentityConfirmationMethodSelector({
  methods,
  onSelect,
}: {
  methods: ProfileIdentityConfirmationMethods[];
  onSelect: (method: ProfileIdentityConfirmationMethods) => void;
}) {
  const { t } = useTranslation();
  return (
    <ConfirmationFrame title={t('profile.confirmationRequired')} text={t('profile.confirmationRequiredNote')}>
      {[PHONE, PASSWORD, SOCIAL]
        .filter((method) => methods.includes(method))
        .map((method) => (
          <Button
            key={method}
            variant="secondary"
            enablePressOffline
            onPress={() => onSelect(method)}
            outerContainerStyles={{ marginBottom: 12 }}
            testID={entries[method].testID}
          >
            {t(entries[method].text)}
          </Button>
        ))}
    </ConfirmationFrame>
  );
}

function NoConfirmation() {
  const { t } = useTranslation();
  const supportEmail = useSelector(selectSupportEmail);
  return (
    <ConfirmationFrame title={t('profile.confirmationRequired')} text={t('profile.noConfirmation')}>
      {!!supportEmail && (
        <LinkButton
          wrapperStyle={{ alignSelf: 'center' }}
          onPress={() => links.open(`mailto:${supportEmail}`)}
        >
          {supportEmail}
        </LinkButton>
      )}
    </ConfirmationFrame>
  );
}
