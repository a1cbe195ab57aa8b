/*
 * Stacks the login and the forgotten-password screen without the navigator's own header. Login is
 * listed first, which makes it the screen the stack starts with.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AuthScreenNames } from '@/core/navigation/screenNames';
import { Login } from './login/Login';
import { ForgotPassword } from './reset/ForgotPassword';

const Stack = createNativeStackNavigator();

export const AuthStackScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={AuthScreenNames.login} component={Login} />
    <Stack.Screen name={AuthScreenNames.forgotPassword} component={ForgotPassword} />
  </Stack.Navigator>
);
