import isEqual from 'fast-deep-equal';
import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { renewPages } from '@/catalogue/pages/actions';
import { fetchWatchlist } from '@/catalogue/watchlist/actions';
import { pauseAfter } from '@/common/pauseAfter';
import { wait } from '@/common/wait';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { useIsAtScreen } from '@/core/navigation/useIsAtScreen';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import {
  setCurrentProfile,
  setUserDetails,
  setUserProfiles,
  setUserSubscription,
  updateProfile,
  viewerChanged,
} from '@/core/user/actions';
import type { Profile, UserDetails, UserState } from '@/core/user/records';
import {
  selectCurrentProfile,
  selectProfiles,
  selectUserCanRequestApi,
  selectUserPlan,
  selectUserPlanUuid,
  selectUserSubscription,
} from '@/core/user/selectors';
import { getProfiles, getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { getCurrentSubscription } from '@/payment/subscription/service';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { closeAccountScreens } from './closeAccountScreens';
import { hasSameView } from './userWatcher';

type UserStore = Store<{ user: UserState }>;

/** Milliseconds. */
const LONG_ABSENCE = 60 * 60 * 1000;

const CATALOGUE = [HomeScreenNames.page, HomeScreenNames.asset];

/** When the catalogue was last seen up to date. Android may take the window away while the app goes on. */
let seenAt = Date.now();

/** Who comes back to the catalogue after more than an hour finds there what a start would load. */
export function useLateReturn() {
  const store = useStore<{ user: UserState }>();
  const canAsk = [useIsAtScreen(CATALOGUE), !useIsAppLeft(), useSelector(selectIsOnline)].every(Boolean);

  useEffect(() => {
    if (!canAsk) return;
    let isLate = Date.now() - seenAt > LONG_ABSENCE;
    const stay = new AbortController();
    if (isLate) {
      renew(store, stay.signal).then(() => {
        isLate = false;
      });
    }
    return () => {
      // Nothing changes under a film or a sale: what was on its way is asked for again afterwards.
      stay.abort();
      if (!isLate) seenAt = Date.now();
    };
  }, [store, canAsk]);
}

async function renew(store: UserStore, stay: AbortSignal) {
  for (let failures = 1; selectUserCanRequestApi(store.getState()); failures++) {
    if (await renewAccount(store, stay).catch(() => false)) break;
    await wait(pauseAfter(failures));
    if (stay.aborted) return;
  }
  store.dispatch(fetchAppSettings.request());
  store.dispatch(fetchRemoteConfig.request());
  store.dispatch(renewPages());
}

const selectHeld = (state: { user: UserState }) => [
  selectAccount(state),
  selectUserPlan(state),
  selectProfiles(state),
  selectCurrentProfile(state),
];

/** Tells whether it has: what was changed here meanwhile is newer than the answers. */
async function renewAccount(store: UserStore, stay: AbortSignal) {
  const before = selectHeld(store.getState());
  const [{ data: details }, profiles] = await Promise.all([getUserData(), getProfiles()]);
  if (stay.aborted || !profiles.length || !isEqual(selectHeld(store.getState()), before)) return false;
  followPlan(store, details);
  followProfiles(store, profiles);
  return true;
}

function followPlan(store: UserStore, details: UserDetails) {
  const state = store.getState();
  store.dispatch(setUserDetails(details));
  renewSubscription(store);
  // By their ids: a renewal only changes a plan's end.
  if (details.plan?.uuid !== selectUserPlanUuid(state)) store.dispatch(viewerChanged('plan'));
}

/** The held one stays until the new one is there; a plan that is bought meanwhile is newer. */
async function renewSubscription({ dispatch, getState }: UserStore) {
  const held = selectUserSubscription(getState());
  if (!held) return;
  const subscription = await getCurrentSubscription().catch(() => held);
  if (selectUserSubscription(getState()) === held) dispatch(setUserSubscription(subscription));
}

function followProfiles({ dispatch, getState }: UserStore, profiles: Profile[]) {
  const before = selectCurrentProfile(getState());
  const profile = profiles.find(({ uuid }) => uuid === before?.uuid);
  dispatch(setUserProfiles(profiles));
  if (!before) return;
  const isLocked = !!profile?.pin && profile.pin !== before.pin;
  if (!profile || isLocked) {
    // Whoever is here says so anew, and may be somebody else.
    closeAccountScreens();
    dispatch(setCurrentProfile.request(undefined));
  } else if (hasSameView(before, profile)) {
    dispatch(updateProfile.success(profile));
    dispatch(fetchWatchlist.request());
    dispatch(fetchContinueWatching.request());
  } else dispatch(setCurrentProfile.request(profile));
}
