/*
 * Computes the next user state from each action, without side effects. The record, its country and
 * partner, and the account reset are handled first; anything else passes through the session part
 * and then the profile part, each of which returns the state it was given when the action isn't
 * its own. An action that matches nowhere therefore keeps the same object, and subscribers see no
 * change.
 */
import isEqual from 'fast-deep-equal';
import type { UnknownAction } from 'redux';
import * as actions from './actions';
import type { UserState } from './records';

const initialState: UserState = { verified: false, isPartnerUser: false };

export function userReducer(state = initialState, action: UnknownAction): UserState {
  if (actions.fetchUserDetails.success.match(action)) {
    const { data, country, platformPartner } = action.payload;
    // An equal record keeps the old object, so whoever compares `details` by reference isn't woken
    // by a reload. Country and partner are replaced even by undefined, so none is left over from
    // an earlier answer.
    return {
      ...state,
      details: isEqual(state.details, data) ? state.details : data,
      countryCode: country,
      platformPartner,
      isPartnerUser: data.isPartnerUser ?? false,
    };
  }
  // This also drops the identity user and `verified`, so what belongs to the next account has to
  // be dispatched after it. The payloads 'profile' and 'plan' leave this slice as it is.
  if (actions.viewerChanged.match(action) && action.payload === 'account') return initialState;
  if (actions.dataAged.match(action)) return { ...state, agedAt: action.payload };
  if (actions.setUserDetails.match(action)) return { ...state, details: action.payload };
  if (actions.setUserSubscription.match(action)) return { ...state, subscription: action.payload };
  if (actions.setUserCountryCode.match(action)) return { ...state, countryCode: action.payload };
  if (actions.setPlanIsUpgraded.match(action)) return { ...state, planUpgraded: action.payload };
  if (actions.setUserManagingProfilesVariant.match(action)) {
    return { ...state, userManagingProfilesVariant: action.payload };
  }
  return reduceProfiles(reduceSession(state, action), action);
}

function reduceSession(state: UserState, action: UnknownAction): UserState {
  if (actions.setFirebaseUser.match(action)) return { ...state, firebaseUser: action.payload };
  if (actions.setUserVerified.match(action)) return { ...state, verified: action.payload };
  if (actions.setAuthClaims.match(action)) return { ...state, authClaims: action.payload };
  if (actions.setLoginMethod.match(action)) return { ...state, loginMethod: action.payload };
  if (actions.setIsAuthorizing.match(action)) {
    return { ...state, isAuthorizing: action.payload.isAuthorizing };
  }
  if (actions.setRegistrationError.match(action)) return { ...state, registrationError: action.payload };
  return state;
}

function reduceProfiles(state: UserState, action: UnknownAction): UserState {
  const { profiles, currentProfile } = state;
  if (actions.fetchUserProfiles.success.match(action) || actions.setUserProfiles.match(action)) {
    return { ...state, profiles: action.payload };
  }
  if (actions.setCurrentProfile.success.match(action)) return { ...state, currentProfile: action.payload };
  // A success without a profile changes nothing. Otherwise the created one goes last and replaces
  // an entry with its id: `[child, parent]` plus `child` gives `[parent, child]`.
  if (actions.createProfile.success.match(action) && action.payload) {
    const created = action.payload;
    // The list may have been loaded meanwhile.
    const others = profiles?.filter(({ uuid }) => uuid !== created.uuid) ?? [];
    return { ...state, profiles: [...others, created] };
  }
  if (actions.updateProfile.success.match(action) && action.payload) {
    const updated = action.payload;
    // The updated profile becomes current even if another one was. A list that hasn't been loaded
    // stays undefined rather than becoming a list of one.
    return {
      ...state,
      profiles: profiles?.map((profile) => (profile.uuid === updated.uuid ? updated : profile)),
      currentProfile: updated,
    };
  }
  if (actions.deleteProfile.success.match(action)) {
    const uuid = action.payload;
    // The check for a current profile comes first because the payload may be undefined: comparing
    // `currentProfile?.uuid` alone would then match when none is current, and would pick the
    // default one.
    return {
      ...state,
      profiles: profiles?.filter((profile) => profile.uuid !== uuid),
      currentProfile:
        currentProfile && currentProfile.uuid === uuid
          ? profiles?.find((profile) => profile.defaultProfile)
          : currentProfile,
    };
  }
  return state;
}
