import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';

export async function getPrepaidSettings() {
  return recordOf(await api().get<{ isUsageAllowed: boolean }>('/prepaid/settings'));
}

export async function redeemPrepaidPin(pin: string) {
  return recordOf(await api().post<{ success: boolean }>('/prepaid/pin', { pin }));
}
