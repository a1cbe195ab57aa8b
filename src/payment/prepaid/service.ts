import { wait } from '@/common/wait';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { inTime, isRefusal } from '@/core/api/inTime';
import type { UserPlan } from '@/core/user/records';
import { askForDetails, isNewPlan } from '@/payment/confirmation/checkPayment';
import { POLLING_INTERVAL } from '@/payment/polling';
import { getErrorCode, PIN_ALREADY_REDEEMED_ERROR_CODE } from './handleRedeemError';

export async function getPrepaidSettings() {
  return recordOf(await api().get<{ isUsageAllowed: boolean }>('/prepaid/settings'));
}

async function sendPin(pin: string) {
  return recordOf(await inTime(api().post<{ success: boolean }>('/prepaid/pin', { pin })));
}

export const isUsed = (error: unknown) => getErrorCode(error) === PIN_ALREADY_REDEEMED_ERROR_CODE;

async function hasOtherPlan(formerPlan?: UserPlan) {
  // The backend takes its time to give the account its plan.
  await wait(POLLING_INTERVAL);
  const details = await askForDetails();
  return isNewPlan(details?.plan, formerPlan);
}

/** A code whose answer was lost is sent once more: if it is used by now, it was taken the first time. */
export async function redeemPrepaidPin(pin: string, formerPlan?: UserPlan) {
  try {
    return await sendPin(pin);
  } catch (error) {
    if (isRefusal(error)) throw error;
  }
  try {
    return await sendPin(pin);
  } catch (error) {
    if (isUsed(error) || (!isRefusal(error) && (await hasOtherPlan(formerPlan)))) return { success: true };
    throw error;
  }
}
