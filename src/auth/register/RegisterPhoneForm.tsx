/*
 * Registers by phone: PhoneForm in its registering mode, above the social logins and the policy
 * note. Submitting a number puts it in the store as the login, with 'phone' as the method.
 */
import { useDispatch } from 'react-redux';
import { SocialLoginVariant } from '@/common/constants';
import { setRegistrationMethod, setUserLogin } from '@/core/registration/actions';
import { PhoneForm } from '../phone/PhoneForm';
import { PolicyNote } from '../shared/PolicyNote';
import { SocialLogin } from '../social/SocialLogin';

export function RegisterPhoneForm() {
  const dispatch = useDispatch();
  // Sets no payment e-mail, unlike the registration by e-mail, as there is only a number.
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
      <SocialLogin variant={SocialLoginVariant.REGISTER} />
      <PolicyNote />
    </>
  );
}
