/*
 * Defines the actions by which settings, translations, languages, interests and the menu reach the
 * settings reducer. The asynchronous ones are typed by what their request takes and what their
 * success brings; the reducer acts on the success only.
 */
import type { Language } from '@/common/languages';
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';
import type { AppSettings, MenuLink, TranslationDictionary } from './records';

export const SettingsActionType = {
  FETCH_APP_SETTINGS: 'FETCH_APP_SETTINGS',
  FETCH_APP_TRANSLATIONS: 'FETCH_APP_TRANSLATIONS',
  FETCH_APP_LANGUAGES: 'FETCH_APP_LANGUAGES',
  FETCH_AVAILABLE_INTERESTS: 'FETCH_AVAILABLE_INTERESTS',
  FETCH_MENU_WITH_INTERESTS: 'FETCH_MENU_WITH_INTERESTS',
  SET_APP_ONLINE: 'SET_APP_ONLINE',
  RESET_MENU: 'RESET_MENU',
} as const;

/**
 * These ids don't follow one pattern, 'fetchAppSettings' beside 'fetchAppLanguagesId', so use the
 * constants and don't derive an id from its name.
 */
export const fetchAppSettingsId = 'fetchAppSettings';
export const fetchAppTranslationsId = 'fetchAppTranslations';
export const fetchAppLanguagesId = 'fetchAppLanguagesId';
export const fetchAvailableInterestsId = 'fetchAvailableInterestsId';
export const fetchMenuWithInterestsId = 'fetchMenuWithInterestsId';

export const fetchAppSettings = createAsyncAction<void, AppSettings>(SettingsActionType.FETCH_APP_SETTINGS);
/**
 * The answer repeats its language code, because the reducer files the dictionary under it without
 * seeing the request.
 */
export const fetchAppTranslations = createAsyncAction<
  string,
  { langCode: string; translations: TranslationDictionary }
>(SettingsActionType.FETCH_APP_TRANSLATIONS);
export const fetchAppLanguages = createAsyncAction<
  void,
  { availableLanguages: Language[]; defaultLanguageIsoCode: string }
>(SettingsActionType.FETCH_APP_LANGUAGES);
export const fetchAvailableInterests = createAsyncAction<void, string[]>(
  SettingsActionType.FETCH_AVAILABLE_INTERESTS,
);
/**
 * Once it succeeds, its links take the place of the settings' own menu, until a reset or a change
 * of viewer.
 */
export const fetchMenuWithInterests = createAsyncAction<string[], MenuLink[]>(
  SettingsActionType.FETCH_MENU_WITH_INTERESTS,
);
/**
 * Carries the new state itself: true for online, false for offline.
 */
export const setAppOnline = createAction<boolean>(SettingsActionType.SET_APP_ONLINE);
/** Shows the settings' own menu again. */
export const resetMenu = createAction(SettingsActionType.RESET_MENU);
