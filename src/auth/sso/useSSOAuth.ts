/*
 * Turns the partner's redirect into a signed-in viewer. An address from the web view is searched
 * for a ticket; when one is there, the loading mark goes up in the store, the page is replaced and
 * the ticket is exchanged for a token. The mark doubles as a cancel switch: clearing it from
 * elsewhere ends the attempt quietly, while a failure clears it and shows an alert.
 */
import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { useDispatch, useStore } from 'react-redux';
import { HttpError } from '@/core/api/http';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { splitAddress } from '@/core/navigation/splitAddress';
import { setIsLoadingSSOUser, setRegistrationMethod } from '@/core/registration/actions';
import { selectIsLoadingSSOUser } from '@/core/registration/selectors';
import { setLoginMethod } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { productEvents } from '@/platform/productEvents';
import { useAuthRegisterInterests } from '../redirect/useAuthRegisterInterests';
import { getSSOAuthToken } from './ssoService';

export function useSSOAuth() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { getState, subscribe } = useStore<Parameters<typeof selectIsLoadingSSOUser>[0]>();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { setRegisterInterestsRedirectState } = useAuthRegisterInterests();

  function handleAuthenticationFailed(provider: string, error?: unknown) {
    // For an HttpError the backend's own message counts. What isn't a string in the end, such as
    // the Error for a missing token, gives the translated default.
    const explanation = error instanceof HttpError ? error.response?.data?.message : error;
    showAlert({
      title: t('errors.authorizationFailed'),
      message: typeof explanation === 'string' ? explanation : t('login.ssoDefaultError', { provider }),
      buttons: [{ text: 'OK' }],
      cancelable: false,
    });
    captureError(error, `handleSSOProviderClick: ${provider}`, Severity.Error);
  }

  /** Aborted once nobody waits any more: the page that shows meanwhile takes the mark away when it is left. */
  function followWaitingPage() {
    const controller = new AbortController();
    // Relies on the mark being up already. Were it still down, the next store change of whatever
    // kind would abort the attempt.
    const stop = subscribe(() => {
      if (selectIsLoadingSSOUser(getState())) return;
      stop();
      controller.abort();
    });
    return controller.signal;
  }

  async function exchangeTicket(ticketId: string, channel: string) {
    const attempt = followWaitingPage();
    try {
      const token = await getSSOAuthToken({ ticketId, provider: channel });
      if (!token) throw new Error('The ticket was taken, but no token came back');
      const { isNewUser } = await identity.signInWithCustomToken(token, attempt);
      if (isNewUser) {
        productEvents.signUp(channel);
        setRegisterInterestsRedirectState();
        dispatch(setRegistrationMethod(channel));
      } else dispatch(setLoginMethod('sso'));
    } catch (error) {
      // Has to come before the dispatch below, which takes the mark away and thereby aborts the
      // signal itself; checked later, failures would pass in silence.
      if (attempt.aborted) return;
      dispatch(setIsLoadingSSOUser(false));
      handleAuthenticationFailed(channel, error);
    }
  }

  /** Whether the partner has sent the viewer back; the sign-in then goes on behind a fresh page. */
  function handleWebViewNavigationStateChange(url: string, redirectScreenName: string) {
    const { query } = splitAddress(url);
    const ticketId = query.get('ticketId');
    const channel = query.get('channel');
    if (!ticketId || !channel) return false;
    dispatch(setIsLoadingSSOUser(true));
    navigation.dispatch(StackActions.replace(redirectScreenName));
    // Not awaited, so the caller learns at once that the address was the redirect; failures are
    // dealt with inside.
    exchangeTicket(ticketId, channel);
    return true;
  }

  return { handleWebViewNavigationStateChange, handleAuthenticationFailed };
}
