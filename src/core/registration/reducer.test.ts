/*
 * Checks how a change of the upgrade plan is merged into the held one, above all what becomes of
 * prevStep.
 */
import { setUpgradePlan, type UpgradePlan } from './actions';
import { registrationReducer } from './reducer';

const held: UpgradePlan = { isUpgrading: true, upgradePlanStep: 'planForm', prevStep: 'before' };

// A new step drops prevStep, another change keeps it, and a prevStep in the change itself is
// ignored: 'other' leaves 'before' in place. toEqual treats an undefined field like an absent one.
test.each<{ from?: UpgradePlan; change: UpgradePlan; to: UpgradePlan }>([
  {
    from: held,
    change: { upgradePlanStep: 'paymentSuccess' },
    to: { isUpgrading: true, upgradePlanStep: 'paymentSuccess' },
  },
  { from: held, change: { isUpgrading: false }, to: { ...held, isUpgrading: false } },
  { from: held, change: { prevStep: 'other' }, to: held },
  { change: { isUpgrading: true }, to: { isUpgrading: true } },
])('the upgrade $from changed by $change', ({ from, change, to }) => {
  expect(registrationReducer({ upgradePlan: from }, setUpgradePlan(change)).upgradePlan).toEqual(to);
});
