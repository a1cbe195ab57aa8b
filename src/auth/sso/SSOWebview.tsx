import {
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView } from '@/platform/webView';
import { CornerBackButton } from '@/ui/frames/CornerBackButton';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { useSSOAuth } from './useSSOAuth';

export interface SSOWebviewParams {
  providerLink: string;
  provider: string;
  redirectScreenName: string;
}

const looks = {
  page: { flex: 1 },
  // Seen on a page of any colour.
  arrow: { left: 12, padding: 8, borderRadius: 24, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
} as const;

/** The partner's own pages, until they send the viewer back with a ticket. */
export function SSOWebview() {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { providerLink, provider, redirectScreenName } =
    useRoute<RouteProp<{ sso: SSOWebviewParams }>>().params;
  const { handleWebViewNavigationStateChange, handleAuthenticationFailed } = useSSOAuth();
  // A page tells its address when it begins and when it is there, and a ticket is good for one sign-in.
  const isOver = useRef(false);

  const follow = (url: string) => {
    isOver.current ||= handleWebViewNavigationStateChange(url, redirectScreenName);
  };

  const goBack = () => navigation.dispatch(StackActions.replace(redirectScreenName));

  const fail = (error: unknown) => {
    // The address of the return need not have a page.
    if (isOver.current) return;
    goBack();
    handleAuthenticationFailed(provider, error);
  };

  return (
    <SafeAreaInset active>
      <CornerBackButton style={[looks.arrow, { top: top + 12 }]} goBackHandler={goBack} />
      <View style={looks.page} testID="SSO_WebView_Container">
        <WebView
          url={providerLink}
          title={t('common.signIn')}
          onAddress={follow}
          onError={fail}
          incognito
          androidLayerType="none"
          testID="SSO_WebView"
        />
      </View>
    </SafeAreaInset>
  );
}
