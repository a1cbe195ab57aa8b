/*
 * Reads the settings slice and fills in defaults where the backend sent nothing. Most selectors
 * are plain reads built on one another; those that filter the sign-in providers are memoized,
 * because filtering makes a new array each time.
 */
import { createSelector } from 'reselect';
import { SSO_AUTH_PROVIDERS } from '@/common/account';
import {
  CustomAuthenticationProviders,
  DEFAULT_USER_LANGUAGE,
  SocialAuthenticationProviders,
} from '@/common/constants';
import { buildSettings } from '@/platform/buildSettings';
import { os } from '@/platform/os';
import type { MenuLink, SettingsState } from './records';

interface WithSettings {
  settings: SettingsState;
}

/**
 * Shared constants, so that a missing list is the same array at each call. A fresh one would look
 * like a change to subscribers and make the memoized selectors compute again.
 */
const NO_PROVIDERS: string[] = [];
const NO_LINKS: MenuLink[] = [];

export const selectAppSettings = ({ settings }: WithSettings) => settings.appSettings;
export const selectIsOnline = ({ settings }: WithSettings) => settings.isOnline;
export const selectTranslations = ({ settings }: WithSettings) => settings.translations;
export const selectAppLanguages = ({ settings }: WithSettings) => settings.languages;
/**
 * An empty code falls back to the default language as well, not just a missing one.
 */
export const selectAppDefaultLanguageIsoCode = ({ settings }: WithSettings) =>
  settings.defaultLanguageIsoCode || DEFAULT_USER_LANGUAGE;
export const selectAvailableInterests = ({ settings }: WithSettings) => settings.interests;

/**
 * An empty menu doesn't count here, though selectMenuLinks still prefers it to the settings' own:
 * for [] this is false and there are no links either.
 */
export const selectHasProfileMenu = ({ settings }: WithSettings) => !!settings.menu?.length;
/** The menu made for the current profile, else the deployment's own. */
export const selectMenuLinks = ({ settings }: WithSettings) =>
  settings.menu ?? settings.appSettings?.menuLinks ?? NO_LINKS;
/** The first page of the menu, which may also hold entries without one. */
export const selectHomePageId = (state: WithSettings) =>
  selectMenuLinks(state).find(({ uuid }) => uuid)?.uuid;

/**
 * Like the selectors below that read the same record, undefined until the settings have loaded.
 */
export const selectAppName = (state: WithSettings) => selectAppSettings(state)?.appName;
export const selectCompanyName = (state: WithSettings) => selectAppSettings(state)?.companyName;
export const selectAppLinks = (state: WithSettings) => selectAppSettings(state)?.links;
export const selectAppTheme = (state: WithSettings) => selectAppSettings(state)?.theme;
export const selectCompanyLogo = (state: WithSettings) => selectAppTheme(state)?.images?.logo;
export const selectPrivacyEmail = (state: WithSettings) => selectAppSettings(state)?.contactEmails?.privacy;
export const selectSupportEmail = (state: WithSettings) => selectAppSettings(state)?.contactEmails?.support;
export const selectAllowedOtpCountryCodes = (state: WithSettings) =>
  selectAppSettings(state)?.allowedOtpCountryCodes;
/**
 * Undefined, and so falsy, until the settings have loaded.
 */
export const selectIsInterestsEnabled = (state: WithSettings) => selectAppSettings(state)?.interestEnabled;
/** Without its key the community would load for ever. */
export const selectIsCorvexEnabled = (state: WithSettings) =>
  !!buildSettings.CORVEX_KEY && selectAppSettings(state)?.corvexEnabled;

/**
 * No providers before the settings have loaded, so the three selectors below then give empty
 * lists.
 */
export const selectAuthenticationProviders = (state: WithSettings) =>
  selectAppSettings(state)?.authenticationProviders ?? NO_PROVIDERS;

/**
 * Filters the known providers by the backend's list and not the reverse: the order is that of
 * SSO_AUTH_PROVIDERS, and names the app doesn't know drop out.
 */
export const selectSSOAuthenticationProviders = createSelector([selectAuthenticationProviders], (listed) =>
  SSO_AUTH_PROVIDERS.filter((provider) => listed.includes(provider)),
);

/**
 * Here too the app's constant sets the order and unknown names are left out.
 */
export const selectCustomAuthenticationProviders = createSelector([selectAuthenticationProviders], (listed) =>
  Object.values(CustomAuthenticationProviders).filter((provider) => listed.includes(provider)),
);

/** GOOGLE_IOS is no provider of its own: it allows Google's sign-in on iOS. */
export const selectSocialAuthenticationProviders = createSelector(
  [selectAuthenticationProviders, () => os()],
  (listed, system) => {
    const { GOOGLE, GOOGLE_IOS } = SocialAuthenticationProviders;
    // On iOS a list with GOOGLE alone yields no Google, and with both GOOGLE and GOOGLE_IOS it
    // yields GOOGLE. On other systems GOOGLE is enough.
    const withoutGoogle = system === 'ios' && !listed.includes(GOOGLE_IOS);
    // GOOGLE_IOS never comes out itself, and alone it yields nothing, since GOOGLE must be listed
    // too.
    return Object.values(SocialAuthenticationProviders).filter(
      (provider) =>
        listed.includes(provider) && provider !== GOOGLE_IOS && !(provider === GOOGLE && withoutGoogle),
    );
  },
);
