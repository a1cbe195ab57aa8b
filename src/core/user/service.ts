/*
 * Loads and changes the user record and the profiles through the backend, passing the answers
 * through shapes that describe the expected fields before they are returned. Failures reach the
 * caller; for the user record they are also captured, and a final refusal ends the session.
 * Nothing is stored here: callers get the parsed values and put them where they belong.
 */
import { anything, flag, list, moment, number, record, text } from '@/common/shapes';
import { listOf, recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { HttpError } from '@/core/api/http';
import { ifFound } from '@/core/api/ifFound';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode, UNKNOWN_FAILURE } from '@/core/errors/errorCodes';
import { showAlert } from '@/core/errors/showAlert';
import { isSigningIn } from '@/core/navigation/isSigningIn';
import { i18n } from '@/core/translation/i18n';
import { identity } from '@/platform/identity';
import type {
  NewProfile,
  PlanMetadata,
  PlatformPartner,
  Profile,
  ProfileChange,
  UserDetails,
  UserPlan,
} from './records';

/**
 * A field that isn't named here is not part of what callers can count on, so a new one in
 * `UserDetails` needs its entry here too.
 */
const detailsShape = record<UserDetails>({
  uid: text,
  email: text,
  phoneNumber: text,
  isPartnerUser: flag,
  plan: record<UserPlan>({
    uuid: text,
    expireAt: moment,
    quality: list<number | string>(text),
    profileLimit: number,
    casting: flag,
    adDriven: flag,
  }),
  planMetadata: record<PlanMetadata>({ name: text }),
});

const partnerShape = record<PlatformPartner>({ name: text });

const profileShape = record<Profile>({
  uuid: text,
  name: text,
  language: text,
  maturityRating: number,
  interests: list(text),
  defaultProfile: flag,
  // An odd one still locks.
  pin: anything,
  playbackSettings: record({
    playTrailer: flag,
    mutePreview: flag,
    playNextEpisode: flag,
    skipCredits: flag,
    skipIntro: flag,
    skipRecap: flag,
  }),
});

/** Ends the session of an account that was turned away, unless somebody else has signed in since. */
export async function leaveRefusedAccount(error: unknown, uid: string | undefined) {
  // The answer may come after a change of user. The ids are compared so that a late refusal of one
  // account doesn't sign out the next.
  if (!isRefusedForGood(error) || identity.currentUser()?.uid !== uid) return;
  try {
    await identity.signOut();
    // A sign-in page tells by itself, and a session that was ended elsewhere is no failure.
    if (isSigningIn() || !(error instanceof HttpError)) return;
    showAlert({
      title: i18n.t('errors.authorizationFailed'),
      message: UNKNOWN_FAILURE,
      buttons: [{ text: i18n.t('common.OK') }],
    });
  } catch (failure) {
    // Swallowed after capture because `getUserData` doesn't await this function: a rejection would
    // have nobody to handle it.
    captureError(failure, 'getUserData/signOut', Severity.Warning);
  }
}

export async function getUserData() {
  // Taken before the request, so that a refusal is charged to the account that asked and not to
  // whoever is here when the answer arrives.
  const user = identity.currentUser();
  try {
    const response = await api().get<UserDetails>('/user/current');
    const country: string | undefined = response.headers['x-country'];
    const data = recordOf(response, detailsShape);
    // Any other null counts as missing, and a plan without the field leaves it to the default.
    if (data.plan && response.data.plan?.casting === null) data.plan.casting = false;
    return { data, country };
  } catch (error) {
    // Whoever has just signed out has no record.
    if (!user?.isAnonymous) leaveRefusedAccount(error, user?.uid);
    // The error is captured and still thrown, so a caller must handle it but needn't report it
    // again.
    captureError(error, 'getUserData', Severity.Warning, { tags: { code: ErrorCode.U_FETCH_FAILED } });
    throw error;
  }
}

export async function getPlatformPartnerData() {
  return recordOf(await api().get<PlatformPartner>('/users/provider'), partnerShape);
}

export async function getProfiles() {
  return listOf(await api().get<Profile[]>('/users/profile'), profileShape);
}

/**
 * Sent without `isRepeatable`, unlike the update: the same patch twice ends in the same profile,
 * while a second post could create another.
 */
export async function createProfile(profile: NewProfile) {
  return recordOf(await api().post<Profile>('/users/profile', profile), profileShape);
}

/**
 * The id goes into the path and, as part of the change, into the body as well. The returned
 * profile is the backend's version, not the change that was sent.
 */
export async function updateProfile(profile: ProfileChange) {
  return recordOf(
    await api().patch<Profile>(profilePath(profile.uuid), profile, { isRepeatable: true }),
    profileShape,
  );
}

/** Another device may have deleted it already. */
export function deleteProfile(uuid: string) {
  return ifFound(api().delete(profilePath(uuid)));
}

/**
 * Every request for a single profile builds its path here, so the escaping can't be forgotten:
 * 'a/b' gives `/users/profile/a%2Fb`, one segment instead of two.
 */
function profilePath(uuid: string) {
  return `/users/profile/${encodeURIComponent(uuid)}`;
}
