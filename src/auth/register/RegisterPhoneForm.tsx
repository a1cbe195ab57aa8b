import { useDispatch } from 'react-redux';
import { setRegistrationMethod, setUserLogin } from '@/core/registration/actions';
import { PhoneForm } from '../phone/PhoneForm';
import { PolicyNote } from '../shared/PolicyNote';

export function RegisterPhoneForm() {
  const dispatch = useDispatch();
  const remember = (phoneNumber: string) => {
    dispatch(setUserLogin(phoneNumber));
    dispatch(setRegistrationMethod('phone'));
  };
  return (
    <>
      <PhoneForm
        isRegistering
        onSubmit={remember}
        inputTestID="AuthRegister__PhoneInput"
        buttonTestID="AuthRegister__PhoneRegisterButton"
      />
      <PolicyNote />
    </>
  );
}
