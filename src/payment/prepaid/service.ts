import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { inTime } from '@/core/api/inTime';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { identity } from '@/platform/identity';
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
  const uid = identity.currentUser()?.uid;
  try {
    return await sendPin(pin);
  } catch (error) {
    // Whoever has signed in since would get the plan.
    if (isRefusedForGood(error) || identity.currentUser()?.uid !== uid) throw error;
  }
  try {
    return await sendPin(pin);
  } catch (error) {
    if (isUsed(error)) return { success: true };
    throw error;
  }
}
