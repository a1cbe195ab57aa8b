/*
 * Reads the user slice for the rest of the app, from plain fields up to answers combined from
 * several of them. The selectors take any state that has a `user` key and build on one another, so
 * a rule such as what counts as logged in is written once. They keep no cache; they return
 * primitives or objects already held in the state or module, so an unchanged state gives an
 * identical result.
 */
import { CHROMECAST_DEFAULT_IS_ALLOWED_TO_USE } from '@/common/constants';
import type { AuthClaims, UserState } from './records';

interface WithUser {
  user: UserState;
}

/**
 * One shared array: a fresh `[]` on each call would look like a change to whoever compares by
 * reference. It must not be mutated, since every caller without interests gets this same one.
 */
const NO_INTERESTS: string[] = [];

export const selectFirebaseUser = ({ user }: WithUser) => user.firebaseUser;
/**
 * Undefined both when nobody is here and when that is still open; `selectFirebaseUser` tells the
 * two apart by null and undefined.
 */
export const selectFirebaseUserId = ({ user }: WithUser) => user.firebaseUser?.uid;
export const selectUserProviderData = ({ user }: WithUser) => user.firebaseUser?.providerData;
/** Also before the anonymous sign-in is through; not while it is open whether a member is here. */
export const selectIsAnonymous = ({ user: { firebaseUser } }: WithUser) =>
  firebaseUser === null || firebaseUser?.isAnonymous === true;
/**
 * The strict comparison matters: without a user the flag is undefined, and `!isAnonymous` would
 * take that for a member.
 */
export const selectUserLoggedIn = ({ user }: WithUser) => user.firebaseUser?.isAnonymous === false;
export const selectIsUserVerified = ({ user }: WithUser) => user.verified;
/**
 * Both are needed: an identity user may be signed in before `verified` has been set.
 */
export const selectUserCanRequestApi = (state: WithUser) => selectUserLoggedIn(state) && state.user.verified;
export const selectIsAuthorizing = ({ user }: WithUser) => user.isAuthorizing;
export const selectRegistrationError = ({ user }: WithUser) => user.registrationError;
export const selectLoginMethod = ({ user }: WithUser) => user.loginMethod;
/**
 * Each call makes a new function, so a selector that must keep its identity between uses is made
 * once, as the next one is.
 */
export const selectAuthClaim =
  <Claim extends keyof AuthClaims>(claim: Claim) =>
  ({ user }: WithUser): AuthClaims[Claim] | undefined =>
    user.authClaims?.[claim];
export const selectIsOrvaneSSOProvider = selectAuthClaim('isOrvaneSSOProvider');

export const selectUserDetails = ({ user }: WithUser) => user.details;
export const selectUserDetailsId = ({ user }: WithUser) => user.details?.uid;
export const selectUserUid = selectUserDetailsId;
export const selectUserEmail = ({ user }: WithUser) => user.details?.email;
export const selectUserCountryCode = ({ user }: WithUser) => user.countryCode;
export const selectIsPartnerUser = ({ user }: WithUser) => user.isPartnerUser;
export const selectPlatformPartner = ({ user }: WithUser) => user.platformPartner;

export const selectCurrentProfile = ({ user }: WithUser) => user.currentProfile;
export const selectCurrentProfileUuid = ({ user }: WithUser) => user.currentProfile?.uuid;
export const selectUserProfileMaturityRating = ({ user }: WithUser) => user.currentProfile?.maturityRating;
export const selectUserProfileLanguage = ({ user }: WithUser) => user.currentProfile?.language;
export const selectCurrentProfileInterests = ({ user }: WithUser) =>
  user.currentProfile?.interests ?? NO_INTERESTS;
export const selectCurrentProfileHasInterests = (state: WithUser) =>
  selectCurrentProfileInterests(state).length > 0;
export const selectProfiles = ({ user }: WithUser) => user.profiles;
/**
 * Undefined until a list is held, which differs from 0 for an empty list.
 */
export const selectProfilesLength = ({ user }: WithUser) => user.profiles?.length;
/**
 * Gives undefined, not false, while there is no list, so a strict comparison with false would miss
 * that case.
 */
export const selectUserHasManyProfiles = ({ user }: WithUser) => user.profiles && user.profiles.length > 1;
export const selectDefaultProfile = ({ user }: WithUser) =>
  user.profiles?.find((profile) => profile.defaultProfile);
export const selectUserManagingProfilesVariant = ({ user }: WithUser) => user.userManagingProfilesVariant;

export const selectUserPlan = ({ user }: WithUser) => user.details?.plan;
export const selectUserPlanUuid = (state: WithUser) => selectUserPlan(state)?.uuid;
export const selectUserPlanQuality = (state: WithUser) => selectUserPlan(state)?.quality;
export const selectUserPlanMetadata = ({ user }: WithUser) => user.details?.planMetadata;
export const selectProfilesLimit = (state: WithUser) => selectUserPlan(state)?.profileLimit;
/**
 * Undefined without a plan, so "no ads" and "no plan" are still distinct here.
 */
export const selectUserHasAdDrivenPlan = (state: WithUser) => selectUserPlan(state)?.adDriven;
export const selectUserHasPlan = (state: WithUser) => Boolean(selectUserPlanUuid(state));
export const selectUserSubscription = ({ user }: WithUser) => user.subscription;
/**
 * Looks at the subscription's own plan, which is stored apart from the one in the user record;
 * either can be there without the other.
 */
export const selectUserHasSubscription = ({ user }: WithUser) => Boolean(user.subscription?.plan?.uuid);
/**
 * A non-empty plan id from either source is enough. A plan object whose `uuid` is '' doesn't
 * count.
 */
export const selectUserHasAssignedPlan = (state: WithUser) =>
  selectUserHasSubscription(state) || selectUserHasPlan(state);
export const selectPlanIsUpgraded = ({ user }: WithUser) => user.planUpgraded === true;
/** The community belongs to viewers with a plan. */
export const selectMayUseCommunity = ({ user: { details } }: WithUser) =>
  !!details?.plan || !!details?.isPartnerUser;

export const selectAgedAt = ({ user }: WithUser) => user.agedAt;

/**
 * `??` lets an explicit false stand and uses the default only for a missing value. A null would
 * also fall to the default, which is why `getUserData` turns the backend's null into false
 * beforehand.
 */
export const selectUserIsAllowedToCast = (state: WithUser) =>
  selectUserPlan(state)?.casting ?? CHROMECAST_DEFAULT_IS_ALLOWED_TO_USE;
