/*
 * Shows the form until it reports RESOLVED, then the confirmation. The address is kept here
 * because the form is gone by the time the confirmation shows it.
 */
import { useState } from 'react';
import { RequestStatuses } from '@/core/store/asyncAction';
import { ForgotPasswordForm } from './ForgotPasswordForm';
import { ForgotPasswordSuccess } from './ForgotPasswordSuccess';

export function ForgotPassword() {
  const [userLogin, setUserLogin] = useState('');
  const [status, setStatus] = useState<RequestStatuses>(RequestStatuses.IDLE);
  if (status === RequestStatuses.RESOLVED) return <ForgotPasswordSuccess userLogin={userLogin} />;
  return <ForgotPasswordForm setUserLogin={setUserLogin} onResetPasswordStatusChange={setStatus} />;
}
