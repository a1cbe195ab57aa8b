/*
 * Turns a failed registration into the text below the password field. When the code says that the
 * address is taken, the text ends in a link to the login screen; any other failure is worded by
 * getErrorMessage.
 */
import { useNavigation } from '@react-navigation/native';
import { getErrorMessage } from '@/auth/getErrorMessage';
import { AuthScreenNames, RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';

const TAKEN = ['auth/email-already-in-use', 'auth/email-already-exists'];
const TAKEN_TEXT = 'The email already exists. Please try a different email address or ';
const LOGIN_TEXT = 'login to your existing account';

const look = { fontSize: 12, lineHeight: 18, color: colors.error, textDecorationLine: 'underline' } as const;

/** Why there is no account yet. */
export function PasswordErrorMessage({ error }: { error: unknown }) {
  const navigation = useNavigation();
  // The default covers an error without a code, but null or undefined would throw here, so this
  // may only be rendered once there is an error. PasswordInput checks that first.
  const { code = '' } = error as { code?: string };
  if (!TAKEN.includes(code)) return <ErrorText>{getErrorMessage(error)}</ErrorText>;

  // pop makes both navigators go back to a screen that is already there instead of stacking
  // another.
  const showLogin = () =>
    navigation.navigate(
      RootNavigationScreenNames.auth,
      { screen: AuthScreenNames.login, pop: true },
      { pop: true },
    );
  return (
    <ErrorText spoken={TAKEN_TEXT + LOGIN_TEXT}>
      {TAKEN_TEXT}
      <StyledText
        testID="AuthRegister__SignInLink"
        accessibilityRole="link"
        weight="bold"
        style={look}
        onPress={showLogin}
      >
        {LOGIN_TEXT}
      </StyledText>
    </ErrorText>
  );
}
