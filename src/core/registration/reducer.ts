/*
 * Stores what the registration actions carry, each in its own field, and leaves the other fields
 * as they are. Only the upgrade plan is merged with what was held.
 */
import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import * as actions from './actions';

const initialState: actions.RegistrationState = {};

export function registrationReducer(state = initialState, action: UnknownAction): actions.RegistrationState {
  if (actions.setUserLogin.match(action)) return { ...state, userLogin: action.payload.userLogin };
  if (actions.setPaymentEmail.match(action)) return { ...state, paymentEmail: action.payload.email };
  if (actions.setRegistrationMethod.match(action)) return { ...state, method: action.payload.method };
  if (actions.setRegistrationStatus.match(action)) return { ...state, status: action.payload.status };
  if (actions.setIsLoadingSSOUser.match(action)) return { ...state, isLoadingSSOUser: action.payload };
  if (actions.setUpgradePlan.match(action)) {
    // Written last below, so it wins over a prevStep in the payload: the held one survives until a
    // change names an upgradePlanStep.
    const prevStep = action.payload.upgradePlanStep ? undefined : state.upgradePlan?.prevStep;
    return { ...state, upgradePlan: { ...state.upgradePlan, ...action.payload, prevStep } };
  }
  // Only the status is dropped, and only for a new account; a change of profile leaves it.
  if (viewerChanged.match(action) && action.payload === 'account') return { ...state, status: undefined };
  return state;
}
