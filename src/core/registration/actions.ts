/*
 * Defines the state kept during registration and the actions that change it. The creators with a
 * function wrap their argument in a named field, while the last two carry it as the payload
 * itself; the reducer relies on this difference.
 */
import { createAction } from '@/core/store/createAction';

/**
 * Serves both as the held state and as a change to it, hence the optional fields.
 */
export interface UpgradePlan {
  isUpgrading?: boolean;
  upgradePlanStep?: 'planForm' | 'paymentSuccess' | 'paymentFailed';
  prevStep?: string;
}

export interface RegistrationState {
  userLogin?: string;
  paymentEmail?: string;
  method?: string;
  status?: string;
  isLoadingSSOUser?: boolean;
  upgradePlan?: UpgradePlan;
}

export const setUserLogin = createAction('SET_USER_LOGIN', (userLogin: string) => ({
  payload: { userLogin },
}));
export const setPaymentEmail = createAction('SET_PAYMENT_EMAIL', (email: string) => ({ payload: { email } }));
export const setRegistrationMethod = createAction('SET_REGISTRATION_METHOD', (method: string) => ({
  payload: { method },
}));
/**
 * Called without a status it clears the held one.
 */
export const setRegistrationStatus = createAction('SET_REGISTRATION_STATUS', (status?: string) => ({
  payload: { status },
}));
export const setUpgradePlan = createAction<UpgradePlan>('SET_UPGRADE_PLAN');
export const setIsLoadingSSOUser = createAction<boolean>('SET_IS_LOADING_SSO_USER');
