import isEqual from 'fast-deep-equal';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import { pauseAfter } from '@/common/pauseAfter';
import { wait } from '@/common/wait';
import {
  DownloadScreenNames,
  HomeScreenNames,
  MyStuffScreenNames,
  SearchScreenNames,
} from '@/core/navigation/screenNames';
import { useIsAtScreen } from '@/core/navigation/useIsAtScreen';
import { useIsInTouch } from '@/core/settings/useIsInTouch';
import {
  dataAged,
  setCurrentProfile,
  setUserCountryCode,
  setUserDetails,
  setUserProfiles,
  setUserSubscription,
} from '@/core/user/actions';
import type { Profile, UserState } from '@/core/user/records';
import {
  selectCurrentProfile,
  selectProfiles,
  selectUserCanRequestApi,
  selectUserPlan,
  selectUserSubscription,
} from '@/core/user/selectors';
import { getProfiles, getUserData } from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';
import { getCurrentSubscription } from '@/payment/subscription/service';
import { closeAccountScreens } from './closeAccountScreens';
import { follow } from './userWatcher';

type UserStore = Store<{ user: UserState }>;

/** Milliseconds after which what was loaded has grown old. */
const LIFETIME = 60 * 60 * 1000;

/** Nothing changes under a film, a form or a sale. */
const CATALOGUE = [
  HomeScreenNames.page,
  HomeScreenNames.list,
  HomeScreenNames.filters,
  HomeScreenNames.asset,
  SearchScreenNames.search,
  MyStuffScreenNames.myStuff,
  DownloadScreenNames.downloadList,
];

/** When all was last loaded. Android may take the window away while the app goes on. */
let loadedAt = Date.now();

/** Who comes back to the catalogue after an hour, or stays there for as long, finds what a start would load. */
export function useLateReturn() {
  const store = useStore<{ user: UserState }>();
  const canAsk = [useIsAtScreen(CATALOGUE), useIsInTouch()].every(Boolean);

  useEffect(() => {
    if (!canAsk) return;
    // What was on its way when the viewer left is asked for again afterwards.
    const stay = new AbortController();
    let timer: ReturnType<typeof setTimeout>;
    const renewInTime = () => {
      timer = setTimeout(
        async () => {
          await renew(store, stay.signal);
          if (!stay.signal.aborted) renewInTime();
        },
        loadedAt + LIFETIME - Date.now(),
      );
    };
    renewInTime();
    return () => {
      stay.abort();
      clearTimeout(timer);
    };
  }, [store, canAsk]);
}

async function renew(store: UserStore, stay: AbortSignal) {
  for (let failures = 1; selectUserCanRequestApi(store.getState()); failures++) {
    if (await renewAccount(store, stay).catch(() => false)) break;
    await wait(pauseAfter(failures));
    if (stay.aborted) return;
  }
  loadedAt = Date.now();
  store.dispatch(dataAged());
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
  const [{ data, country }, profiles] = await Promise.all([getUserData(), getProfiles()]);
  if (stay.aborted || !profiles.length || !isEqual(selectHeld(store.getState()), before)) return false;
  store.dispatch(setUserDetails(data));
  store.dispatch(setUserCountryCode(country));
  renewSubscription(store);
  followProfiles(store, profiles);
  return true;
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
  dispatch(setUserProfiles(profiles));
  if (!before) return;
  const update = follow(before, profiles);
  // Else whoever is here says so anew, and may be somebody else.
  if (!update) closeAccountScreens();
  dispatch(update ?? setCurrentProfile.request(undefined));
}
