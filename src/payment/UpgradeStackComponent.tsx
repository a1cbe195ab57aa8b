/*
 * Puts the choice of a plan and the payment screens after it into one native stack. The plan form
 * comes first and so is the screen the stack opens with; its transparent background lets what lies
 * below show through.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useTranslation } from 'react-i18next';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { stackScreenLayout } from '@/ui/shell/screenLayout';
import { paymentScreens } from './paymentScreens';
import { PlanFormWrapper } from './selector/PlanFormWrapper';

const Stack = createNativeStackNavigator();

/**
 * Defined outside the component to stay the same function between renders; a new one each time
 * would make React mount the form again and lose its state.
 */
const PlanPopup = () => <PlanFormWrapper popup />;

/** The way to a plan, which begins as a sheet over the screen below. */
export function UpgradeStackComponent() {
  const { t } = useTranslation();
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, title: t('mobile.tabNavigator.plans') }}
      screenLayout={stackScreenLayout}
    >
      <Stack.Screen
        name={RegisterScreenNames.planForm}
        component={PlanPopup}
        options={{ presentation: 'transparentModal', contentStyle: { backgroundColor: 'transparent' } }}
      />
      {paymentScreens.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} />
      ))}
    </Stack.Navigator>
  );
}
