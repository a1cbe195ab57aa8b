/*
 * Keeps the settings slice: the backend's answers, the connection state and the menu made for a
 * profile. Changes of a single field go through one helper that compares deeply. The menu also
 * follows the user actions, and its absence and its being empty mean different things: undefined
 * lets the settings' own menu show, an empty list shows no links.
 */
import isEqual from 'fast-deep-equal';
import type { UnknownAction } from 'redux';
import { setCurrentProfile, viewerChanged } from '@/core/user/actions';
import * as actions from './actions';
import type { SettingsState } from './records';

/**
 * Counts as online until told otherwise.
 */
const initialState: SettingsState = { isOnline: true, interests: [] };

/** An equal answer keeps the held object: the settings are loaded again and again. */
export function settingsReducer(state = initialState, action: UnknownAction): SettingsState {
  // Returns the very same state for an equal value, so subscribers see no change. The key ties the
  // value to its field's type.
  const set = <Key extends keyof SettingsState>(key: Key, value: SettingsState[Key]) =>
    isEqual(state[key], value) ? state : { ...state, [key]: value };

  if (actions.fetchAppSettings.success.match(action)) return set('appSettings', action.payload);
  if (actions.fetchMenuWithInterests.success.match(action)) return set('menu', action.payload);
  if (actions.resetMenu.match(action)) return set('menu', undefined);
  // Back to the settings' own menu, since the held one was made for the former account's profile.
  if (viewerChanged.match(action) && action.payload === 'account') return set('menu', undefined);
  // A child isn't shown the menu of whoever was here before, nor that for everybody.
  if (viewerChanged.match(action) && action.payload === 'profile') return set('menu', []);
  // A success without a profile means that none is chosen, so the menu for everybody applies
  // again.
  if (setCurrentProfile.success.match(action) && !action.payload) return set('menu', undefined);
  if (actions.fetchAvailableInterests.success.match(action)) return set('interests', action.payload);
  if (actions.setAppOnline.match(action)) return set('isOnline', action.payload);
  if (actions.fetchAppTranslations.success.match(action)) {
    const { langCode, translations } = action.payload;
    // Other languages stay: loading 'fr' after 'en' leaves both, while a second 'en' replaces the
    // first.
    return set('translations', { ...state.translations, [langCode]: translations });
  }
  if (actions.fetchAppLanguages.success.match(action)) {
    const { availableLanguages, defaultLanguageIsoCode } = action.payload;
    // The list and its default come from one answer and are replaced together.
    return { ...state, languages: availableLanguages, defaultLanguageIsoCode };
  }
  return state;
}
