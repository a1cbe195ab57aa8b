import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { paymentScreens } from '@/payment/paymentScreens';
import { PlanFormWrapper } from '@/payment/selector/PlanFormWrapper';

const Stack = createNativeStackNavigator();

export const RegisterStackScreen = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={RegisterScreenNames.planForm} component={PlanFormWrapper} />
    {paymentScreens.map((screen) => (
      <Stack.Screen key={screen.name} {...screen} />
    ))}
  </Stack.Navigator>
);
