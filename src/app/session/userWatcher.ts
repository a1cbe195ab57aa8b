import isEqual from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import { delay, fork, join, race, spawn, takeEvery } from 'redux-saga/effects';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { watchContinueWatching } from '@/catalogue/continueWatching/watcher';
import { fetchWatchlist } from '@/catalogue/watchlist/actions';
import { watchWatchlist } from '@/catalogue/watchlist/watcher';
import { insist } from '@/core/api/insist';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { captureError, Severity } from '@/core/errors/captureError';
import { showFailure } from '@/core/errors/showAlert';
import { fetchMenuWithInterests } from '@/core/settings/actions';
import { call, put, select } from '@/core/store/effects';
import { inOrder, leadingPer, newest, watch } from '@/core/store/watch';
import {
  createProfile,
  createProfileProfileId,
  deleteProfile,
  fetchUserDetails,
  fetchUserDetailsId,
  fetchUserProfiles,
  fetchUserProfilesId,
  setCurrentProfile,
  setUserProfiles,
  updateProfile,
  viewerChanged,
} from '@/core/user/actions';
import type { Profile, ProfileChange } from '@/core/user/records';
import { selectCurrentProfile, selectDefaultProfile, selectProfiles } from '@/core/user/selectors';
import * as service from '@/core/user/service';
import { selectAccount } from '@/core/user/viewer';

const RETRIES = 3;
const RETRY_DELAY = 3000;
/** How long the creation or the change of a profile may hold up the next one. */
const SAVING_PATIENCE = 60_000;
/** How long the half-watched titles may hold up the page of a new profile. */
const WATCHING_PATIENCE = 4000;

const watchDetails = watch(fetchUserDetails, {
  take: leadingPer(({ userUid }) => userUid),
  id: ({ userUid }) => userUid ?? fetchUserDetailsId,
  report: 'saga/fetchUserDetailsSaga',
  viewer: 'account',
  *run() {
    const { data, country } = yield* getUserData();
    const platformPartner = data.isPartnerUser ? yield* getPlatformPartner() : undefined;
    yield* put(fetchUserDetails.success({ data, country, platformPartner }));
  },
});

/** A lost connection or a failing server says nothing about the account, so it is asked again. */
function* getUserData() {
  for (let retries = RETRIES; ; retries--) {
    try {
      return yield* call(service.getUserData);
    } catch (error) {
      if (!retries || isRefusedForGood(error)) throw error;
      yield delay(RETRY_DELAY);
    }
  }
}

/** The record counts without its partner's name too. */
function* getPlatformPartner() {
  try {
    return yield* call(service.getPlatformPartnerData);
  } catch (error) {
    captureError(error, 'saga/fetchPlatformPartner', Severity.Error);
    return undefined;
  }
}

const watchProfiles = watch(fetchUserProfiles, {
  take: leadingPer(({ userUid }) => userUid),
  id: ({ userUid }) => userUid ?? fetchUserProfilesId,
  report: 'saga/fetchUserProfilesSaga',
  viewer: 'account',
  *run() {
    const profiles = yield* call(insist, service.getProfiles);
    yield* put(fetchUserProfiles.success(profiles));
    const current = yield* select(selectCurrentProfile);
    // Else its next change would undo what it lacks. A new PIN asks first, when the viewer comes back.
    const update = current && follow(current, profiles);
    if (update) yield* put(update);
  },
});

/** Counts what makes a profile current, so that only the newest does. */
let changes = 0;

const watchSwitches = watch(setCurrentProfile, {
  accepts: (profile) => !!profile,
  // Its language or age may have been changed elsewhere.
  take: newest((profile) => JSON.stringify(profile)),
  id: (profile) => profile?.uuid,
  report: (profile) => ({
    source: 'saga/setCurrentProfileSaga',
    extra: { payload: { ...profile, pin: undefined } },
  }),
  viewer: 'account',
  *run(profile) {
    changes++;
    const interests = profile?.interests ?? [];
    yield* resetUserData(interests);
    yield* put(setCurrentProfile.success(profile));
    yield* put(fetchMenuWithInterests.request(interests));
    const watching = (yield spawn(watchContinueWatching.serve, fetchContinueWatching.request())) as Task;
    yield race([join(watching), delay(WATCHING_PATIENCE)]);
    yield* call(watchWatchlist.serve, fetchWatchlist.request());
  },
});

function* leaveProfile({ payload }: ReturnType<typeof setCurrentProfile.request>) {
  if (payload) return;
  changes++;
  yield* put(setCurrentProfile.success(undefined));
}

/** Tells the viewer of a failure: by then the profile's form is closed. */
function* orTell<Result>(work: Generator<unknown, Result, unknown>) {
  try {
    return yield* work;
  } catch (error) {
    showFailure();
    throw error;
  }
}

/** It may have been done all the same: a second try would make another profile, or count as no change. */
function* orAskAnew<Result>(work: Generator<unknown, Result, unknown>) {
  try {
    return yield* work;
  } catch (error) {
    const userUid = yield* select(selectAccount);
    yield* call(watchProfiles.serve, fetchUserProfiles.request({ userUid }));
    throw error;
  }
}

const watchCreations = watch(createProfile, {
  accepts: (profile) => !!profile,
  take: inOrder(() => '', SAVING_PATIENCE),
  id: (profile) => profile?.name || createProfileProfileId,
  report: 'saga/createProfileSaga',
  viewer: 'account',
  *run(profile) {
    if (!profile) return;
    yield* put(createProfile.success(yield* orAskAnew(orTell(call(service.createProfile, profile)))));
  },
});

const watchUpdates = watch<ReturnType<typeof updateProfile.request>>(updateProfile, {
  accepts: (change) => !!change,
  take: inOrder((change) => change?.uuid, SAVING_PATIENCE),
  id: (change) => change?.uuid,
  report: 'saga/updateProfileSaga',
  viewer: 'account',
  *run(wanted, { meta }) {
    if (!wanted) return;
    const turn = ++changes;
    const change = yield* select(selectChange, wanted);
    const profile = yield* orAskAnew(orTell(call(service.updateProfile, change)));

    const profiles = yield* select(selectProfiles);
    const isDeleted = profiles?.every(({ uuid }) => uuid !== profile.uuid);
    if (isDeleted) return;
    const current = yield* select(selectCurrentProfile);
    if (turn !== changes && current?.uuid !== profile.uuid) {
      yield* put(
        setUserProfiles((profiles ?? []).map((held) => (held.uuid === profile.uuid ? profile : held))),
      );
      meta.onSuccess?.();
      return;
    }
    // The answer may also hold what another device has changed.
    const isReset =
      current?.uuid !== profile.uuid || !(hasSameView(current, wanted) && hasSameView(current, profile));
    const interests = profile.interests ?? [];
    if (isReset) yield* resetUserData(interests);
    yield* put(updateProfile.success(profile));
    meta.onSuccess?.();
    if (!isReset) return;
    yield* put(fetchMenuWithInterests.request(interests));
    yield* put(fetchContinueWatching.request());
    yield* put(fetchWatchlist.request());
  },
});

/** Another window or device may have changed the rest since: it isn't sent, and stays as it is there. */
function selectChange(state: Parameters<typeof selectProfiles>[0], { uuid, ...wanted }: ProfileChange) {
  const held = selectProfiles(state)?.find((profile) => profile.uuid === uuid);
  const before = held && { pin: '', ...held };
  const changed = Object.entries(wanted).filter(
    ([key, value]) => !isEqual(value, before?.[key as keyof Profile]),
  );
  return { uuid, ...Object.fromEntries(changed) };
}

/** Whether a changed profile may see what it could see before; what a change leaves out counts as different. */
function hasSameView(before: Profile, change: ProfileChange) {
  return (
    change.maturityRating === before.maturityRating &&
    change.language === before.language &&
    isEqual(change.interests ?? [], before.interests ?? [])
  );
}

/**
 * For the current profile as another device has left it: only another view of the catalogue begins anew. Nothing for
 * one that is gone, or has a new PIN.
 */
export function follow(current: Profile, profiles: Profile[]) {
  const newest = profiles.find(({ uuid }) => uuid === current.uuid);
  const isLocked = !!newest?.pin && newest.pin !== current.pin;
  if (!newest || isLocked) return undefined;
  return hasSameView(current, newest) ? updateProfile.success(newest) : setCurrentProfile.request(newest);
}

const watchDeletions = watch(deleteProfile, {
  accepts: (uuid, state: Parameters<typeof selectDefaultProfile>[0]) =>
    !!uuid && uuid !== selectDefaultProfile(state)?.uuid,
  take: leadingPer((uuid) => uuid),
  id: (uuid) => uuid,
  report: 'saga/deleteProfileSaga',
  viewer: 'account',
  *run(uuid) {
    if (!uuid) return;
    yield* orTell(call(service.deleteProfile, uuid));
    const wasCurrent = (yield* select(selectCurrentProfile))?.uuid === uuid;
    yield* put(deleteProfile.success(uuid));
    if (wasCurrent) yield* enterDefaultProfile(yield* select(selectDefaultProfile));
  },
});

/** The default profile takes the deleted one's place like any other: with its own data, and not past its PIN. */
function* enterDefaultProfile(profile: Profile | undefined) {
  yield* put(setCurrentProfile.request(profile?.pin ? undefined : profile));
}

/** Empties what was loaded for a profile, before another view of the catalogue takes its place. */
function* resetUserData(interests: string[]) {
  yield* put(viewerChanged('profile'));
  yield* put(fetchMenuWithInterests.request(interests));
}

export function* userSaga() {
  yield fork(watchDetails);
  yield fork(watchProfiles);
  yield fork(watchSwitches);
  yield takeEvery(setCurrentProfile.request.type, leaveProfile);
  yield fork(watchCreations);
  yield fork(watchUpdates);
  yield fork(watchDeletions);
}
