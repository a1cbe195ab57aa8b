import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { usePrevious } from '@/common/usePrevious';
import { captureError, Severity } from '@/core/errors/captureError';
import { AuthErrorMessage } from '@/core/errors/errorCodes';
import { isUserDisabled } from '@/core/errors/otpErrorMessage';
import { showAlert } from '@/core/errors/showAlert';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { setLoginMethod, setRegistrationError } from '@/core/user/actions';
import { selectRegistrationError, selectUserLoggedIn } from '@/core/user/selectors';
import { identity } from '@/platform/identity';
import { useDoFallbackAfterTime } from '../shared/useDoFallbackAfterTime';

/**
 * Signs in at the identity provider. What follows, up to the account's profiles, is the session's; until then the
 * form waits, and when the backend turns the account away it is told so.
 */
export function useEmailSignIn() {
  const dispatch = useDispatch();
  const showFailure = useFailureAlert();
  const { callback: startMessages, info: waitMessage, cancel: stopMessages } = useDoFallbackAfterTime();
  const [isBusy, setIsBusy] = useState(false);
  const [isTurnedAway, setIsTurnedAway] = useState(false);

  const isLoggedIn = useSelector(selectUserLoggedIn);
  const hasLeft = usePrevious(isLoggedIn) === true && !isLoggedIn;
  const hasRegistrationFailed = !!useSelector(selectRegistrationError);

  useEffect(() => {
    if (!isBusy || !(hasLeft || hasRegistrationFailed)) return;
    stopMessages();
    setIsBusy(false);
    setIsTurnedAway(true);
    if (hasRegistrationFailed) {
      identity.signOut().catch((error) => captureError(error, 'auth/LoginPassword', Severity.Warning));
    }
  }, [isBusy, hasLeft, hasRegistrationFailed, stopMessages]);

  async function signIn(email: string, password: string) {
    dispatch(setRegistrationError(undefined));
    setIsTurnedAway(false);
    startMessages();
    setIsBusy(true);
    try {
      await identity.signInWithEmail(email, password);
      dispatch(setLoginMethod('email'));
    } catch (error) {
      stopMessages();
      setIsBusy(false);
      captureError(error, 'auth/LoginPassword', Severity.Warning);
      showFailure(email, (error as { code?: string }).code);
    }
  }

  return { signIn, isBusy, isTurnedAway, waitMessage };
}

function useFailureAlert() {
  const { t } = useTranslation();
  const navigation = useNavigation();

  return (account: string, code?: string) => {
    const title = t('errors.invalidCredentialsHeader');
    if (isUserDisabled(code)) {
      showAlert({
        title,
        message: t(AuthErrorMessage.USER_DISABLED_LOGIN_ERROR),
        buttons: [{ text: t('errors.tryAgain') }],
        cancelable: false,
      });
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
