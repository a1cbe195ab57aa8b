import { createAsyncAction, createAsyncActionStrings } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';
import type {
  AuthClaims,
  IdentityUser,
  NewProfile,
  PlatformPartner,
  Profile,
  ProfileChange,
  RegistrationError,
  Subscription,
  UserDetails,
  UserManagingProfilesVariant,
} from './records';

export const UserActionType = {
  FETCH_USER_PROFILES: 'FETCH_USER_PROFILES',
  FETCH_USER_DETAILS: 'FETCH_USER_DETAILS',
  SET_USER_VERIFIED: 'SET_USER_VERIFIED',
  SET_USER_PROFILES: 'SET_USER_PROFILES',
  SET_CURRENT_PROFILE: 'SET_CURRENT_PROFILE',
  SET_USER_SUBSCRIPTION: 'SET_USER_SUBSCRIPTION',
  SET_FIREBASE_USER: 'SET_FIREBASE_USER',
  SET_IS_AUTHORIZING: 'SET_IS_AUTHORIZING',
  SET_PLAN_UPGRADED: 'SET_PLAN_UPGRADED',
  SET_USER_COUNTRY_CODE: 'SET_USER_COUNTRY_CODE',
  SET_REGISTRATION_ERROR: 'SET_REGISTRATION_ERROR',
  CREATE_PROFILE: 'CREATE_PROFILE',
  UPDATE_PROFILE: 'UPDATE_PROFILE',
  DELETE_PROFILE: 'DELETE_PROFILE',
  SET_USER_DETAILS: 'SET_USER_DETAILS',
  SET_AUTH_CLAIMS: 'SET_AUTH_CLAIMS',
  SET_LOGIN_METHOD: 'SET_LOGIN_METHOD',
  FETCH_ACCOUNT_DELETION_STATUS: 'FETCH_ACCOUNT_DELETION_STATUS',
  SET_USER_MANAGING_PROFILES_VARIANT: 'SET_USER_MANAGING_PROFILES_VARIANT',
} as const;

/** Ids of the status entries of requests that name no user or profile. */
export const fetchUserDetailsId = 'fetchUserDetailsId';
export const fetchUserProfilesId = 'fetchUserProfilesId';
export const createProfileProfileId = 'createProfileId';

interface UserDetailsAnswer {
  data: UserDetails;
  country?: string;
  platformPartner?: PlatformPartner;
}

export const fetchUserDetails = createAsyncAction<{ userUid?: string }, UserDetailsAnswer>(
  UserActionType.FETCH_USER_DETAILS,
);
export const fetchUserProfiles = createAsyncAction<{ userUid?: string }, Profile[]>(
  UserActionType.FETCH_USER_PROFILES,
);
export const setCurrentProfile = createAsyncAction<Profile | undefined, Profile | undefined>(
  UserActionType.SET_CURRENT_PROFILE,
);
export const createProfile = createAsyncAction<NewProfile | undefined, Profile | undefined>(
  UserActionType.CREATE_PROFILE,
);
export const deleteProfile = createAsyncAction<string | undefined, string | undefined>(
  UserActionType.DELETE_PROFILE,
);

const [updateRequest, updateSuccess, updateFailure] = createAsyncActionStrings(UserActionType.UPDATE_PROFILE);
export const updateProfile = {
  request: createAction(
    updateRequest,
    (payload: ProfileChange | undefined, meta: { onSuccess?: () => void } = {}) => ({ payload, meta }),
  ),
  success: createAction<Profile | undefined>(updateSuccess),
  failure: createAction<unknown>(updateFailure),
};

export const setUserVerified = createAction<boolean>(UserActionType.SET_USER_VERIFIED);
export const setUserProfiles = createAction<Profile[]>(UserActionType.SET_USER_PROFILES);
export const setUserSubscription = createAction<Subscription | undefined>(
  UserActionType.SET_USER_SUBSCRIPTION,
);
export const setFirebaseUser = createAction<IdentityUser | null | undefined>(
  UserActionType.SET_FIREBASE_USER,
);
export const setIsAuthorizing = createAction<{ isAuthorizing: boolean }>(UserActionType.SET_IS_AUTHORIZING);
export const setPlanIsUpgraded = createAction<boolean>(UserActionType.SET_PLAN_UPGRADED);
export const setUserCountryCode = createAction<string | undefined>(UserActionType.SET_USER_COUNTRY_CODE);
export const setRegistrationError = createAction<RegistrationError | undefined>(
  UserActionType.SET_REGISTRATION_ERROR,
);
/**
 * Somebody else is watching, or the same viewer with other rights. What holds data of theirs answers it by itself:
 * a slice empties itself, a watcher loads anew what no screen asks for.
 */
export const viewerChanged = createAction<'account' | 'profile' | 'plan'>('VIEWER_CHANGED');
/**
 * What is held has grown old: an hour has passed, or a film was refused that the catalogue offered. What holds data of
 * the backend answers it by itself: it loads them anew, and shows what it has until the new is there.
 */
export const dataAged = createAction('DATA_AGED', () => ({ payload: Date.now() }));
export const setUserDetails = createAction<UserDetails>(UserActionType.SET_USER_DETAILS);
export const setAuthClaims = createAction<AuthClaims | undefined>(UserActionType.SET_AUTH_CLAIMS);
export const setLoginMethod = createAction<string | undefined>(UserActionType.SET_LOGIN_METHOD);
export const setUserManagingProfilesVariant = createAction<UserManagingProfilesVariant | undefined>(
  UserActionType.SET_USER_MANAGING_PROFILES_VARIANT,
);
