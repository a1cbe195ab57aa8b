import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Login } from '@/auth/login/Login';
import { OtpProviderFactory } from '@/auth/phone/OtpProviderFactory';
import { ForgotPassword } from '@/auth/reset/ForgotPassword';
import { SSOWebview } from '@/auth/sso/SSOWebview';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { RegisterStackScreen } from './RegisterStackScreen';

// One file for both, because this one contains the other.
export { RegisterStackScreen };

const Stack = createNativeStackNavigator();

export const AuthStackScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={AuthScreenNames.login} component={Login} />
    <Stack.Screen name={AuthScreenNames.phoneAuth} component={OtpProviderFactory} />
    <Stack.Screen name={AuthScreenNames.register} component={RegisterStackScreen} />
    <Stack.Screen name={AuthScreenNames.forgotPassword} component={ForgotPassword} />
    <Stack.Screen name={AuthScreenNames.ssoWebview} component={SSOWebview} />
  </Stack.Navigator>
);
