/*
 * Reads the registration slice for screens and sagas, from any state that holds one.
 */
import type { RegistrationState } from './actions';

interface WithRegistration {
  registration: RegistrationState;
}

export const selectIsLoadingSSOUser = ({ registration }: WithRegistration) => registration.isLoadingSSOUser;
/**
 * Any other status counts as not started, and so does none.
 */
export const selectIsRegistrationStarted = ({ registration }: WithRegistration) =>
  registration.status === 'started';
export const selectUpgradePlan = ({ registration }: WithRegistration) => registration.upgradePlan;
