/*
 * Runs a sign-in attempt and turns its failure into an alert. The attempt from startWaiting goes
 * along to the identity provider and later tells whether the failure still matters. The alert has
 * three cases: a disabled account, a password that couldn't be checked, and one that is wrong; the
 * last alone offers a reset.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import { isUserDisabled } from '@/core/errors/otpErrorMessage';
import { showAlert } from '@/core/errors/showAlert';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { setLoginMethod } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { explainUncheckedPassword } from '../explainUncheckedPassword';
import { useAccountWait } from '../shared/useAccountWait';

/** Signs in at the identity provider. What follows, up to the account's profiles, is the session's. */
export function useEmailSignIn() {
  const dispatch = useDispatch();
  const showReason = useReasonAlert();
  const { startWaiting, stopWaiting, ...wait } = useAccountWait();

  async function signIn(email: string, password: string) {
    const attempt = startWaiting();
    try {
      await identity.signInWithEmail(email, password, attempt);
      // The waiting isn't stopped here, because a successful sign-in is followed by further
      // loading.
      dispatch(setLoginMethod('email'));
    } catch (error) {
      // An attempt that was given up ends silently, with neither a report nor an alert.
      if (attempt.aborted) return;
      stopWaiting();
      captureError(error, 'auth/LoginPassword', Severity.Warning);
      showReason(email, error);
    }
  }

  return { signIn, ...wait };
}

function useReasonAlert() {
  const { t } = useTranslation();
  const navigation = useNavigation();

  return (account: string, error: unknown) => {
    const title = t('errors.invalidCredentialsHeader');
    // 'auth/wrong-password' makes explainUncheckedPassword return undefined and leads to the alert
    // with the reset button; 'auth/network-request-failed' gives a connection text and ends at the
    // first alert. Disabled accounts are picked out before, as that function has no case for them.
    const unrelated = isUserDisabled((error as { code?: string }).code)
      ? { title, message: t(AuthErrorMessage.USER_DISABLED_LOGIN_ERROR) }
      : explainUncheckedPassword(error, t);
    if (unrelated) {
      showAlert({ ...unrelated, buttons: [{ text: t('errors.tryAgain') }], cancelable: false });
      return;
    }
    showAlert({
      title,
      message: t('errors.invalidCredentialsMessage', { account }),
      buttons: [
        {
          text: t('login.resetPassword'),
          onPress: () => navigation.navigate(AuthScreenNames.forgotPassword),
        },
        { text: t('errors.tryAgain'), style: 'cancel' },
      ],
      cancelable: true,
    });
  };
}
