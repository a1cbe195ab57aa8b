import { useNavigation } from '@react-navigation/native';
import { showAlert } from '@/core/errors/showAlert';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { useBackKey } from '@/payment/useBackKey';

/** Lets the back key give up a web payment only after a question. Returns the way back to the plans. */
export function useAskBeforeCancel() {
  const navigation = useNavigation();
  const returnToPlans = () => navigation.navigate(RegisterScreenNames.planForm, undefined, { pop: true });
  useBackKey(() =>
    showAlert({
      title: 'Cancel payment?',
      message: 'Are you sure you want to cancel this payment?',
      buttons: [{ text: 'Yes', onPress: returnToPlans }, { text: 'No' }],
      cancelable: true,
    }),
  );
  return returnToPlans;
}
