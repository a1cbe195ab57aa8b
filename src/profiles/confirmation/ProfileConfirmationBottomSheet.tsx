/*
 * Has the account's owner prove their presence before something protected goes on.
 * `useIdentityConfirmation` tells which methods the account has; a single one opens at once,
 * several are offered as a choice, and with none the owner is shown where to write. The forms
 * report success upwards, and the sheet closes itself before it passes the success on to its
 * caller. The chosen method is local state, which the back arrow of a form clears.
 */
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectSupportEmail } from '@/core/settings/selectors';
import { links } from '@/platform/links';
import { Button } from '@/ui/buttons/Button';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Icon } from '@/ui/icons/Icon';
import { BottomModal } from '@/ui/modals/BottomModal';
import { MODAL_CHANGE } from '@/ui/modals/modalChange';
import { StyledText } from '@/ui/theme/StyledText';
import { ConfirmationFrame } from './ConfirmationFrame';
import { ProfilePasswordConfirmation } from './ProfilePasswordConfirmation';
import { ProfilePhoneConfirmation } from './ProfilePhoneConfirmation';
import { ProfileSocialConfirmation } from './ProfileSocialConfirmation';
import { ProfileIdentityConfirmationMethods, useIdentityConfirmation } from './useIdentityConfirmation';

interface ConfirmationProps {
  /** The account's owner has proved to be there. */
  onConfirmationSuccess: () => void;
  /**
   * Also called on success, just before `onConfirmationSuccess`, so it doesn't mean by itself that
   * the owner gave up.
   */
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
  // A ref, since the pending timer has to be reachable at unmount and changing it needs no render.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Unmounting during the wait drops the success. A caller should therefore hide the sheet through
  // `isVisible` and keep it mounted until `onConfirmationSuccess` has come.
  useEffect(() => () => clearTimeout(timer.current), []);

  // It closes first, since what follows may close the modal around it or open another one.
  const succeed = () => {
    onClose();
    timer.current = setTimeout(onConfirmationSuccess, MODAL_CHANGE);
  };

  // The forms get `succeed` in place of the caller's callback, so whichever method confirms, the
  // sheet closes first.
  return (
    <BottomModal
      isVisible={isVisible}
      onClose={onClose}
      label={t('profile.confirmationRequired')}
      isStill
      sheetStyle={sheet}
      testID="CONFIRMATION_REQUIRED_MODAL"
    >
      <ProfileIdentityConfirmation onConfirmationSuccess={succeed} onClose={onClose} message={message} />
    </BottomModal>
  );
}

const { PASSWORD, PHONE, SOCIAL } = ProfileIdentityConfirmationMethods;

/**
 * Picks what the sheet shows. An account with a phone number alone goes straight to the phone form
 * without an arrow; one with a phone and a social login sees the choice first, and the form it
 * opens has an arrow back to it.
 */
function ProfileIdentityConfirmation({ onConfirmationSuccess, onClose, message }: ConfirmationProps) {
  const {
    userAvailableConfirmationMethods: methods,
    email,
    phoneNumber,
    currentSocialProvider: provider,
  } = useIdentityConfirmation();
  const [chosen, setChosen] = useState<ProfileIdentityConfirmationMethods>();
  // With one method there is no choice to return to, so the forms get no handler and
  // `ConfirmationFrame` leaves out the arrow.
  const onBackPress = methods.length > 1 ? () => setChosen(undefined) : undefined;
  // The owner's pick goes first. Without one, `[PHONE]` gives PHONE, while `[PHONE, SOCIAL]` gives
  // undefined and leads to the selector at the end.
  const method = chosen ?? (methods.length === 1 ? methods[0] : undefined);

  if (methods.length === 0) return <NoConfirmation />;
  // Each form needs its own detail of the account. Checking it here also narrows the type, so the
  // forms can require it in their props.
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

/**
 * Keyed by method, so the selector can look up an entry directly. `text` is a translation key and
 * serves both as the visible name and as the accessibility label.
 */
const entries = {
  [PHONE]: {
    icon: 'Phone',
    text: 'profile.confirmWithPhone',
    testID: 'AuthConfirmation__ConfirmWithPhoneButton',
  },
  [PASSWORD]: {
    icon: 'Lock',
    text: 'profile.confirmWithPassword',
    testID: 'AuthConfirmation__ConfirmWithPasswordButton',
  },
  [SOCIAL]: {
    icon: 'Profile',
    text: 'profile.confirmWithSocial',
    testID: 'AuthConfirmation__ConfirmWithSocialButton',
  },
} as const;

const looks = {
  entry: { marginBottom: 12 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
} as const;

/**
 * The order on screen is fixed by the array below, not by `methods`: `[SOCIAL, PHONE]` still shows
 * the phone first.
 */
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
        .map((method) => {
          const { icon, text, testID } = entries[method];
          return (
            <Button
              key={method}
              variant="secondary"
              enablePressOffline
              onPress={() => onSelect(method)}
              outerContainerStyles={looks.entry}
              accessibilityLabel={t(text)}
              testID={testID}
            >
              <View style={looks.row}>
                <Icon name={icon} width={18} opacity={0.7} />
                <StyledText weight="bold" style={looks.name}>
                  {t(text)}
                </StyledText>
                <Icon name="ChevronRight" width={18} />
              </View>
            </Button>
          );
        })}
    </ConfirmationFrame>
  );
}

/**
 * The address comes from the settings. Without one the text stands alone, as a link would have
 * nowhere to lead.
 */
function NoConfirmation() {
  const { t } = useTranslation();
  const supportEmail = useSelector(selectSupportEmail);
  return (
    <ConfirmationFrame title={t('profile.confirmationRequired')} text={t('profile.noConfirmation')}>
      {!!supportEmail && (
        <LinkButton
          testID="AuthConfirmation__SupportEmailButton"
          wrapperStyle={{ alignSelf: 'center' }}
          onPress={() => links.open(`mailto:${supportEmail}`)}
        >
          {supportEmail}
        </LinkButton>
      )}
    </ConfirmationFrame>
  );
}
