/*
 * Asks for confirmation before ending the sessions on all devices. A press only opens the alert;
 * the request goes out from the alert's primary button, under a time limit, and the local sign-out
 * follows it as onDone. While the request runs the button shows its loading state, and an Error
 * that comes back is printed below it.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { useNewestRun } from '@/common/useNewestRun';
import { useSendActionObj } from '@/common/useSendAction';
import { inTime } from '@/core/api/inTime';
import { showAlert } from '@/core/errors/showAlert';
import { selectAppName } from '@/core/settings/selectors';
import { signOutAllDevices } from '@/core/user/accountService';
import { Button } from '@/ui/buttons/Button';
import { ErrorText } from '@/ui/inputs/ErrorText';

export function SignOutOnAllDevicesButton() {
  const { t } = useTranslation();
  const appName = useSelector(selectAppName);
  const { signOut } = useSignOut();
  const { sendAction, isLoading, error } = useSendActionObj(() => inTime(signOutAllDevices()), {
    onDone: signOut,
  });

  const beginQuestion = useNewestRun();
  const ask = () => {
    // Taken at the press, before the alert opens, so the answer is checked against the question it
    // belongs to. Once this question is aborted, the primary button does nothing.
    const question = beginQuestion();
    showAlert({
      title: '',
      message: t('signOutOnAllDevices.message', { appName }),
      buttons: [
        { text: t('common.cancel'), style: 'cancel' },
        // It may be answered when somebody else has signed in, in another window.
        { text: t('signOutOnAllDevices.primaryButton'), onPress: () => question.aborted || sendAction() },
      ],
      cancelable: true,
    });
  };

  return (
    <View style={{ maxWidth: '100%' }}>
      <Button
        testID="ProfileAccount__SignOutOnAllDevicesButton"
        variant="secondary"
        onPress={ask}
        loading={isLoading}
        containerStyle={{ paddingHorizontal: 12 }}
      >
        {t('common.signOutOnAllDevices')}
      </Button>
      {error instanceof Error && <ErrorText>{error.message}</ErrorText>}
    </View>
  );
}
