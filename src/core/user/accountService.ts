import { api } from '@/core/api/api';

/** Makes the backend know the identity user; the answer is a token to sign in with again, or empty. */
export async function registerUser(): Promise<string> {
  const { data } = await api().post('/users/register', undefined, { isRepeatable: true });
  return data;
}

export function registerDevice(code: string) {
  return api().post('/users/pair', { code });
}

export async function deleteAccount({ email, reason }: { email: string; reason?: string }) {
  const { data } = await api().post('/users/account-deletion/init', { email, ...(reason && { reason }) });
  return data;
}

/** Ends the account's sessions everywhere, this device's too as soon as its token runs out. */
export function signOutAllDevices() {
  return api().get('/users/revoke-all-tokens');
}
