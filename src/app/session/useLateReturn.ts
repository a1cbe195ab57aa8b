import isEqual from 'fast-deep-equal';
import { useEffect, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { renewPages } from '@/catalogue/pages/actions';
import { fetchWatchlist } from '@/catalogue/watchlist/actions';
import { useNewestRun } from '@/common/useNewestRun';
import { useRepeat } from '@/common/useRepeat';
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
  viewerChanged,
} from '@/core/user/actions';
import type { Profile, UserDetails, UserState } from '@/core/user/records';
import {
  selectCurrentProfile,
  selectProfiles,
  selectUserCanRequestApi,
  selectUserPlan,
} from '@/core/user/selectors';
import { getProfiles, getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';

type UserStore = Store<{ user: UserState }>;

/** Milliseconds. */
const LONG_ABSENCE = 60 * 60 * 1000;

const CATALOGUE = [HomeScreenNames.page, HomeScreenNames.asset];

/** Who comes back to the catalogue after more than an hour finds there what a start would load. */
export function useLateReturn() {
  const store = useStore<{ user: UserState }>();
  const isOnline = useSelector(selectIsOnline);
  const isHere = [useIsAtScreen(CATALOGUE), !useIsAppLeft()].every(Boolean);
  const [isLate, setIsLate] = useState(false);
  const beginRun = useNewestRun();

  useEffect(() => {
    if (isHere) return;
    // Nothing changes under a film or a sale: the answer is asked for again afterwards.
    beginRun();
    const leftAt = Date.now();
    return () => {
      if (Date.now() - leftAt > LONG_ABSENCE) setIsLate(true);
    };
  }, [isHere, beginRun]);

  const renew = async () => {
    const run = beginRun();
    store.dispatch(fetchAppSettings.request());
    store.dispatch(fetchRemoteConfig.request());
    if (selectUserCanRequestApi(store.getState()) && !(await renewAccount(store, run))) return;
    store.dispatch(renewPages());
    setIsLate(false);
  };
  useRepeat(() => void renew().catch(() => undefined), isHere && isOnline && isLate);
}

const selectHeld = (state: { user: UserState }) => [
  selectAccount(state),
  selectUserPlan(state),
  selectProfiles(state),
  selectCurrentProfile(state),
];

/** Tells whether it has: what was changed here meanwhile is newer than the answers. */
async function renewAccount(store: UserStore, run: AbortSignal) {
  const before = selectHeld(store.getState());
  const [{ data: details }, profiles] = await Promise.all([getUserData(), getProfiles()]);
  if (run.aborted || !profiles.length || !isEqual(selectHeld(store.getState()), before)) return false;
  followPlan(store, details);
  followProfiles(store, profiles);
  return true;
}

function followPlan({ dispatch, getState }: UserStore, details: UserDetails) {
  // The screens that show it ask for it again.
  dispatch(setUserSubscription(undefined));
  if (isEqual(details.plan, selectUserPlan(getState()))) return;
  dispatch(setUserDetails(details));
  dispatch(viewerChanged('plan'));
}

function followProfiles({ dispatch, getState }: UserStore, profiles: Profile[]) {
  const current = selectCurrentProfile(getState());
  const profile = profiles.find(({ uuid }) => uuid === current?.uuid);
  dispatch(setUserProfiles(profiles));
  if (isEqual(profile, current)) {
    dispatch(fetchWatchlist.request());
    dispatch(fetchContinueWatching.request());
    return;
  }
  // Who is watching a profile that was deleted or locked says so anew.
  const isLocked = !!profile?.pin && profile.pin !== current?.pin;
  dispatch(setCurrentProfile.request(isLocked ? undefined : profile));
}
