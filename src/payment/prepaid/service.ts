import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { inTime } from '@/core/api/inTime';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { getErrorCode, PIN_ALREADY_REDEEMED_ERROR_CODE } from './handleRedeemError';

export async function getPrepaidSettings() {
  return recordOf(await api().get<{ isUsageAllowed: boolean }>('/prepaid/settings'));
}

async function sendPin(pin: string) {
  return recordOf(await inTime(api().post<{ success: boolean }>('/prepaid/pin', { pin })));
}

const isUsed = (error: unknown) => getErrorCode(error) === PIN_ALREADY_REDEEMED_ERROR_CODE;

/** A code whose answer was lost is sent once more: if it is used by now, it was taken the first time. */
export async function redeemPrepaidPin(pin: string) {
  try {
    return await sendPin(pin);
  } catch (error) {
    if (isRefusedForGood(error)) throw error;
  }
  try {
    return await sendPin(pin);
  } catch (error) {
    if (isUsed(error)) return { success: true };
    throw error;
  }
}
