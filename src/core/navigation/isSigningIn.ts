import { isAtScreen } from './navigationRef';
import { AuthScreenNames, RegisterScreenNames } from './screenNames';

const SIGN_IN_SCREENS: readonly string[] = [
  ...Object.values(AuthScreenNames),
  RegisterScreenNames.loginForm,
  RegisterScreenNames.passwordForm,
];

/** The sign-in screens lead the next account on by themselves, and tell whoever was refused. */
export const isSigningIn = () => isAtScreen(SIGN_IN_SCREENS);
