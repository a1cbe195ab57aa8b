import { api } from '@/core/api/api';

/** The backend sends messages for the account to this device. */
export async function addNotificationToken(token: string) {
  return (await api().post('/users/device', { token }, { isRepeatable: true })).data;
}

export function deleteNotificationToken(token: string) {
  return api().delete(`/users/device/${encodeURIComponent(token)}`);
}
