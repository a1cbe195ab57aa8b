/*
 * Plays lists of actions through the user reducer, starting from its own initial state, and reads
 * the outcome mostly through the selectors, so the two are tested as a pair. Tables hold the cases
 * for profiles, the identity user and the plan; single tests cover the user record and the reset.
 * Each case builds its state from scratch through one helper, so none depends on the order in
 * which they run.
 */
import type { UnknownAction } from 'redux';
import * as actions from './actions';
import type { Profile, UserDetails, UserPlan } from './records';
import { userReducer } from './reducer';
import * as selectors from './selectors';

/**
 * `undefined` as the start value makes the reducer fall back to its default state on the first
 * action. Without any action it would stay undefined, so the check both narrows the type and stops
 * an empty call.
 */
const after = (...dispatched: UnknownAction[]) => {
  const user = dispatched.reduce(userReducer, undefined);
  if (!user) throw new Error('No state');
  return { user };
};

/**
 * The change is spread last, so it wins over the defaults; the name equals the id unless a case
 * sets it.
 */
const profile = (uuid: string, change: Partial<Profile> = {}): Profile => ({
  uuid,
  name: uuid,
  language: 'en',
  maturityRating: 21,
  defaultProfile: false,
  playbackSettings: {},
  ...change,
});

const parent = profile('parent', { defaultProfile: true });
const child = profile('child', { maturityRating: 7 });
/**
 * The current profile is deliberately not the default one: only so can a deletion show that the
 * current profile moves from `child` to `parent`.
 */
const family = [actions.setUserProfiles([parent, child]), actions.setCurrentProfile.success(child)];
const renamed = { ...parent, name: 'Anna' };

// A row without `profiles` or `current` expects undefined there, not "don't care": both are
// compared in every case.
test.each<{ name: string; actions: UnknownAction[]; profiles?: Profile[]; current?: Profile }>([
  {
    name: 'the first created one starts the list',
    actions: [actions.createProfile.success(child)],
    profiles: [child],
  },
  {
    name: 'a created one that the list already has',
    actions: [actions.setUserProfiles([parent, child]), actions.createProfile.success(child)],
    profiles: [parent, child],
  },
  {
    name: 'an updated one takes its place and becomes current',
    actions: [...family, actions.updateProfile.success(renamed)],
    profiles: [renamed, child],
    current: renamed,
  },
  { name: 'an update without a list', actions: [actions.updateProfile.success(child)], current: child },
  {
    name: 'deleting the current one returns to the default one',
    actions: [...family, actions.deleteProfile.success('child')],
    profiles: [parent],
    current: parent,
  },
  {
    name: 'deleting another one',
    actions: [...family, actions.setCurrentProfile.success(parent), actions.deleteProfile.success('child')],
    profiles: [parent],
    current: parent,
  },
  {
    name: 'deleting while none is current',
    actions: [actions.setUserProfiles([parent]), actions.deleteProfile.success(undefined)],
    profiles: [parent],
  },
])('profiles: $name', ({ actions: dispatched, profiles, current }) => {
  const state = after(...dispatched);
  expect(selectors.selectProfiles(state)).toEqual(profiles);
  expect(selectors.selectCurrentProfile(state)).toEqual(current);
});

// The second answer holds `data` alone, so its absent country and partner must overwrite 'PL' and
// 'Telco', and the missing flag must turn true into false.
test('the user record brings country and partner along, and clears them when it comes without', () => {
  const details: UserDetails = { uid: 'anna', isPartnerUser: true };
  const partner = actions.fetchUserDetails.success({
    data: details,
    country: 'PL',
    platformPartner: { name: 'Telco' },
  });
  expect(after(partner).user).toMatchObject({ countryCode: 'PL', isPartnerUser: true });
  const own = after(partner, actions.fetchUserDetails.success({ data: { uid: 'anna' } }));
  expect(selectors.selectPlatformPartner(own)).toBeUndefined();
  expect(selectors.selectUserCountryCode(own)).toBeUndefined();
  expect(selectors.selectIsPartnerUser(own)).toBe(false);
});

test('clearing leaves nothing of the viewer behind', () => {
  const filled = [
    ...family,
    actions.setUserCountryCode('PL'),
    actions.setPlanIsUpgraded(true),
    actions.setUserManagingProfilesVariant('MANAGE'),
    actions.setUserSubscription({ plan: { uuid: 'p' } }),
  ];
  // No branch knows the type 'START', so the right side is the untouched initial state. A field
  // added to the state later is covered only if an action in `filled` sets it.
  expect(after(...filled, actions.viewerChanged('account'))).toEqual(after({ type: 'START' }));
});

// Undefined means that it is still open who is here, which counts as neither logged in nor
// anonymous. `verified` is true in all rows, so `canRequest` differs by the login alone.
test.each([
  { user: undefined, loggedIn: false, anonymous: false, canRequest: false },
  {
    user: { uid: 'a', isAnonymous: true, providerData: [] },
    loggedIn: false,
    anonymous: true,
    canRequest: false,
  },
  {
    user: { uid: 'a', isAnonymous: false, providerData: [] },
    loggedIn: true,
    anonymous: false,
    canRequest: true,
  },
])('verified identity user $user', ({ user, loggedIn, anonymous, canRequest }) => {
  const state = after(actions.setFirebaseUser(user), actions.setUserVerified(true));
  expect(selectors.selectUserLoggedIn(state)).toBe(loggedIn);
  expect(selectors.selectIsAnonymous(state)).toBe(anonymous);
  expect(selectors.selectUserCanRequestApi(state)).toBe(canRequest);
});

test.each([
  { plan: undefined, casts: true, assigned: false },
  { plan: {}, casts: true, assigned: true },
  { plan: { casting: false, uuid: '' }, casts: false, assigned: false },
])('plan $plan', ({ plan, casts, assigned }) => {
  const whole: UserPlan = { uuid: 'plan', expireAt: '', profileLimit: 5, adDriven: false, ...plan };
  // `plan && whole` keeps the first row without a plan, while `{}` becomes the complete default
  // plan with `casting` left out. With no subscription dispatched, `assigned` can come only from
  // the plan's id, and an empty one doesn't count.
  const state = after(actions.setUserDetails({ uid: 'anna', plan: plan && whole }));
  expect(selectors.selectUserIsAllowedToCast(state)).toBe(casts);
  expect(selectors.selectUserHasAssignedPlan(state)).toBe(assigned);
  expect(selectors.selectUserHasSubscription(state)).toBe(false);
});
