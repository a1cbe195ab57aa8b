/*
 * Shows the shared phone form in its sign-in mode and stores 'phone' as the login method on
 * submit.
 */
import { useDispatch } from 'react-redux';
import { setLoginMethod } from '@/core/user/actions';
import { PhoneForm } from '../phone/PhoneForm';

export function LoginPhone() {
  const dispatch = useDispatch();
  return (
    <PhoneForm
      isRegistering={false}
      onSubmit={() => dispatch(setLoginMethod('phone'))}
      inputTestID="AuthLogin__PhoneInput"
      buttonTestID="AuthLogin__PhoneSignInButton"
    />
  );
}
