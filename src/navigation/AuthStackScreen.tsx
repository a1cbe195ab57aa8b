/*
 * Puts the screens for signing in on one stack, with the login first, so it is the one that opens
 * unless a navigation names another. The headers are hidden, but the titles still matter, because
 * the root container makes the document title and the spoken title from them. Registration is a
 * whole stack nested as a single screen and brings its own titles.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { Login } from '@/auth/login/Login';
import { OtpProviderFactory } from '@/auth/phone/OtpProviderFactory';
import { ForgotPassword } from '@/auth/reset/ForgotPassword';
import { SSOWebview } from '@/auth/sso/SSOWebview';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { RegisterStackScreen } from './RegisterStackScreen';

// One file for both, because this one contains the other.
export { RegisterStackScreen };

/**
 * Kept outside the component, so that renders share one navigator type and the open screens
 * survive them.
 */
const Stack = createNativeStackNavigator();

export function AuthStackScreen() {
  const { t } = useTranslation();
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, title: t('login.heading') }}
      screenLayout={stackScreenLayout}
    >
      <Stack.Screen name={AuthScreenNames.login} component={Login} />
      <Stack.Screen name={AuthScreenNames.phoneAuth} component={OtpProviderFactory} />
      <Stack.Screen name={AuthScreenNames.register} component={RegisterStackScreen} />
      <Stack.Screen
        name={AuthScreenNames.forgotPassword}
        component={ForgotPassword}
        options={{ title: t('login.forgotPassword') }}
      />
      <Stack.Screen name={AuthScreenNames.ssoWebview} component={SSOWebview} />
    </Stack.Navigator>
  );
}
