import { createSelector } from 'reselect';
import { type Asset, AssetType, ContinueWatchingEvent } from '@/common/asset';
import type { SettingsState } from '@/core/settings/records';
import { selectIsOnline } from '@/core/settings/selectors';
import type { UserState } from '@/core/user/records';
import { selectCurrentProfileUuid, selectIsAnonymous, selectProfiles } from '@/core/user/selectors';
import { selectAccount, selectIsViewerKnown } from '@/core/user/viewer';
import { isOvertaken, type Owner, type Place } from './places';
import { type ContinueWatchingItem, layOver, titleOf } from './records';
import type { ContinueWatchingState, LastList } from './reducer';

interface WithContinueWatching {
  continueWatching: ContinueWatchingState;
  user: UserState;
}

/** Those of everybody who has watched on this device. */
export const selectPlaces = ({ continueWatching }: WithContinueWatching) => continueWatching.places;

const selectLastList = ({ continueWatching: { lastList }, user }: WithContinueWatching) =>
  lastList?.account === selectAccount({ user }) ? lastList : undefined;

/** Whose a place is that is left now. */
export const selectOwner = createSelector(
  [selectIsViewerKnown, selectAccount, selectCurrentProfileUuid, selectLastList],
  (isKnown, account, profile, lastList): Owner =>
    isKnown ? { account, profile } : { account, profile: lastList?.profile, isGuess: true },
);

export const selectList = (state: WithContinueWatching) =>
  selectIsViewerKnown(state) ? state.continueWatching.continueWatchingData : selectLastList(state)?.items;

/** What the device is to keep for a start without a connection. */
export function selectLoadedList(state: WithContinueWatching): LastList | undefined {
  const profile = selectCurrentProfileUuid(state);
  return profile ? { account: selectAccount(state), profile, items: selectList(state) } : undefined;
}

const selectOwnPlaces = createSelector(
  [selectPlaces, selectOwner, selectList],
  (places, { account, profile }, list = {}) => {
    // Other places are compared with what comes from other devices before they are sent.
    const isOutdated = (place: Place) =>
      place.isGuess &&
      Object.values(list).some((item) => titleOf(item) === titleOf(place) && isOvertaken(place, item));
    return places.filter(
      (place) => place.account === account && place.profile === profile && !isOutdated(place),
    );
  },
);

const selectAllProgress = createSelector([selectList, selectOwnPlaces], (list, places) =>
  places.reduce(layOver, list),
);

/** What the viewer has begun; nothing rather than an empty map. */
export const selectContinueWatching = (state: WithContinueWatching) =>
  selectIsAnonymous(state) ? undefined : selectAllProgress(state);

/** Where the viewer was last, as long as the backend doesn't know it. Where the next episode was left only it knows. */
export const selectUnsentPlace = (state: WithContinueWatching, assetId: string) =>
  selectOwnPlaces(state).findLast(
    ({ assetUuid, event }) => assetUuid === assetId && event !== ContinueWatchingEvent.NEXT_INITIALIZED,
  );

/** How far the viewer has come in a film or an episode. */
export const selectProgress = (
  state: WithContinueWatching,
  assetId: string,
): ContinueWatchingItem | undefined =>
  selectIsAnonymous(state) ? undefined : (selectUnsentPlace(state, assetId) ?? selectList(state)?.[assetId]);

export const selectAssetWatchingProgress =
  (asset: Asset | undefined) =>
  (state: WithContinueWatching): ContinueWatchingItem | undefined => {
    if (asset?.type === AssetType.MOVIE || asset?.type === AssetType.EPISODE) {
      return selectProgress(state, asset.id);
    }
    if (asset?.type !== AssetType.SHOW) return undefined;
    return Object.values(selectContinueWatching(state) ?? {}).find((item) => titleOf(item) === asset.id);
  };

/** Those of the account, each with the profile to whose record it goes: a guess needs an account with a single one. */
export function selectPlacesToSend(state: WithContinueWatching & { settings: SettingsState }): Place[] {
  if (!selectIsOnline(state)) return [];
  const account = selectAccount(state);
  const [profile, ...others] = selectProfiles(state) ?? [];
  return selectPlaces(state).flatMap((place) => {
    if (place.account !== account) return [];
    if (!place.isGuess) return place;
    return profile && !others.length ? { ...place, profile: profile.uuid } : [];
  });
}
