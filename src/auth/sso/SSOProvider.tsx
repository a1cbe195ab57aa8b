/*
 * Shows a partner's round button and, on a press, asks the backend for the address of the
 * partner's sign-in page. The parent's waiting dialog covers that request and closes with the
 * answer. With an address the current page is replaced by the web view; otherwise useSSOAuth is
 * told of the failure.
 */
import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { AuthenticationProvider } from '@/common/account';
import { useSendActionObj } from '@/common/useSendAction';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { Picture } from '@/platform/picture';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { roundButton } from '../social/roundButton';
import { getSSOProviderUrl } from './ssoService';
import { useSSOAuth } from './useSSOAuth';

interface SSOProviderProps {
  /**
   * Also the key into partners. A provider without an entry still gets a button, with this value
   * as its spoken name and no picture.
   */
  provider: string;
  setIsAuthenticating: (isAuthenticating: boolean) => void;
  /** Where the viewer comes back to. */
  redirectScreenName: string;
}

/**
 * The name goes to the backend, the label is read out and the sign is shown. The undefined in the
 * type makes each lookup allow for a provider that isn't listed.
 */
const partners: Record<string, { name: string; label: string; sign: number } | undefined> = {
  [AuthenticationProvider.ORVANE_SSO]: {
    name: 'kelvora',
    label: 'Orvane',
    sign: require('../../../assets/orvane-sso.png'),
  },
};

/** What the backend calls the partner. */
const getSSOProviderName = (provider: string) => partners[provider]?.name ?? provider;

/** Leads to a partner's own sign-in page. */
export function SSOProvider({ provider, setIsAuthenticating, redirectScreenName }: SSOProviderProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { handleAuthenticationFailed } = useSSOAuth();
  const { sendAction } = useSendActionObj(getSSOProviderUrl, {
    onDone(providerLink) {
      setIsAuthenticating(false);
      const params = { providerLink, provider, redirectScreenName };
      // The request can succeed and still bring no link, which counts as a failure without an
      // error to pass on. Since replace takes this page off the stack, the web view needs
      // redirectScreenName to know which page to put back.
      if (providerLink) navigation.dispatch(StackActions.replace(AuthScreenNames.ssoWebview, params));
      else handleAuthenticationFailed(provider);
    },
    onError(error) {
      setIsAuthenticating(false);
      handleAuthenticationFailed(provider, error);
    },
  });

  const press = () => {
    // Raised before the request starts. Both handlers above lower it first thing, and a further
    // way out would have to do the same or the dialog would stay over the page.
    setIsAuthenticating(true);
    sendAction(getSSOProviderName(provider));
  };

  return (
    <TouchableWrapper
      accessibilityLabel={t('profile.continueWith', {
        socialProvider: partners[provider]?.label ?? provider,
      })}
      style={roundButton}
      onPress={press}
      testID="SSO_PROVIDER"
    >
      <Picture source={partners[provider]?.sign} style={{ width: '100%', height: '100%' }} />
    </TouchableWrapper>
  );
}
