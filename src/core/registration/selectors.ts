import type { RegistrationState } from './actions';

interface WithRegistration {
  registration: RegistrationState;
}

export const selectUpgradePlan = ({ registration }: WithRegistration) => registration.upgradePlan;
export const selectIsLoadingSSOUser = ({ registration }: WithRegistration) => registration.isLoadingSSOUser;
export const selectIsRegistrationStarted = ({ registration }: WithRegistration) =>
  registration.status === 'started';
