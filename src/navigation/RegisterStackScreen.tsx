/*
 * Leads through registration on one stack: the login form, the password, the phone or SSO sign-in,
 * the choice of a plan and the payment screens. The screens after the first are reached by
 * navigation, and their order in the list doesn't enforce a sequence. Only the plan form reports
 * to the store from here.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { OtpProviderFactory } from '@/auth/phone/OtpProviderFactory';
import { LoginForm } from '@/auth/register/LoginForm';
import { RegisterForm } from '@/auth/register/RegisterForm';
import { SSOWebview } from '@/auth/sso/SSOWebview';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { setRegistrationStatus } from '@/core/registration/actions';
import { paymentScreens } from '@/payment/paymentScreens';
import { PlanFormWrapper } from '@/payment/selector/PlanFormWrapper';
import { stackScreenLayout } from '@/ui/shell/screenLayout';

const Stack = createNativeStackNavigator();

interface RegisterStackScreenProps {
  /**
   * Counts only when the stack opens without a named screen. UpgradePlanModal names one in its
   * params, and that wins over this.
   */
  initialRoute?: (typeof RegisterScreenNames)[keyof typeof RegisterScreenNames];
}

/** From a new account to a paid plan. */
export function RegisterStackScreen({
  initialRoute = RegisterScreenNames.loginForm,
}: RegisterStackScreenProps) {
  const { t } = useTranslation();
  // The plan form's focus listener uses this, so the status becomes 'planSelection' each time that
  // screen gains focus, also on the way back from a payment.
  const dispatch = useDispatch();
  // The password step is a render callback, because LoginForm needs RegisterForm as its child
  // there and the component prop can't pass children.
  return (
    <Stack.Navigator
      initialRouteName={initialRoute}
      screenOptions={{ headerShown: false, title: t('mobile.tabNavigator.plans') }}
      screenLayout={stackScreenLayout}
    >
      <Stack.Screen
        name={RegisterScreenNames.loginForm}
        component={LoginForm}
        options={{ title: t('registration.heading') }}
      />
      <Stack.Screen name={RegisterScreenNames.passwordForm} options={{ title: t('registration.heading') }}>
        {() => (
          <LoginForm>
            <RegisterForm />
          </LoginForm>
        )}
      </Stack.Screen>
      <Stack.Screen name={RegisterScreenNames.phoneAuth} component={OtpProviderFactory} />
      <Stack.Screen
        name={RegisterScreenNames.planForm}
        component={PlanFormWrapper}
        listeners={{ focus: () => dispatch(setRegistrationStatus('planSelection')) }}
      />
      {paymentScreens.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
      <Stack.Screen name={RegisterScreenNames.ssoWebview} component={SSOWebview} />
    </Stack.Navigator>
  );
}
