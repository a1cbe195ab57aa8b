/*
 * Supplies what a client needs to set itself up: languages, interests, theme, links, menu and
 * remote configuration. Most of it is constant; appSettings adds the parts that depend on the
 * request, which are the origin for absolute addresses and the language for the menu titles. The
 * menu is built by menuLinks, which goes from a page name to its id in pageIds and from there to
 * the page itself.
 */
import type { AppSettings, MenuLink } from '../../src/core/settings/records.ts';
import { pageIds } from './pageIds.ts';
import { pages } from './pages.ts';
import type { Text } from './titles.ts';

/**
 * Taken from the keys of pageIds, so a misspelt page name in the interests or the menu doesn't
 * compile.
 */
export type PageName = keyof typeof pageIds;

export const languages = { availableLanguagesIsoCodes: ['en', 'pl'], defaultLanguageIsoCode: 'en' };

/** What a profile can be interested in, and the page that such a profile finds first after its home page. */
export const interests: Record<string, { name: Text; page: PageName }> = {
  films: { name: { en: 'Films', pl: 'Filmy' }, page: 'films' },
  series: { name: { en: 'Series', pl: 'Seriale' }, page: 'shows' },
  documentaries: { name: { en: 'Documentaries', pl: 'Dokumenty' }, page: 'films' },
  sport: { name: { en: 'Sport', pl: 'Sport' }, page: 'live' },
  music: { name: { en: 'Music', pl: 'Muzyka' }, page: 'live' },
  family: { name: { en: 'Family time', pl: 'Dla całej rodziny' }, page: 'kids' },
};

export function menuLinks(names: PageName[], language: keyof Text): MenuLink[] {
  // Keeps the order of the names. If there is no page under the id, or it has no title in this
  // language, the bare name serves as the title, so the link is still there.
  return names.map((name) => ({ title: pages[pageIds[name]]?.title[language] ?? name, uuid: pageIds[name] }));
}

/**
 * The text colour on amber buttons.
 */
const dark = '#1a1005';
const amber = '#ffb454';

/**
 * Night with the warm light of a lantern. The accent reads on the background, and under white icons;
 * the colour of the settings reads on white pages too.
 */
const theme = {
  colors: {
    background: '#0b0d12',
    base: amber,
    accent: '#d9481c',
    settingsBase: '#c4561a',
    gradient: ['#d9481c', '#8f2d6b'],
  },
  fonts: {
    light: { fontFamily: 'DM Sans', weight: 300 },
    regular: { fontFamily: 'DM Sans', weight: 400 },
    medium: { fontFamily: 'DM Sans', weight: 500 },
    bold: { fontFamily: 'DM Sans', weight: 700 },
  },
  components: {
    button: {
      radius: 10,
      primary: { backgroundColor: amber, fontColor: dark },
      secondary: { backgroundColor: '#262a35', fontColor: '#ffffff' },
      cta: { backgroundColor: amber, fontColor: dark },
      settings: { backgroundColor: amber, fontColor: dark },
    },
    input: { radius: 10 },
    promoLabel: { fontColor: '#ffffff' },
  },
  global: { radius: 8 },
};

/**
 * Only the menu titles follow the language. The logo is added to a copy of the theme, since its
 * address needs the origin, and the shared theme stays as it is.
 */
export function appSettings(origin: string, language: keyof Text): AppSettings {
  // The origin must come without a slash at its end, because one is added here. The names are keys
  // of the pages in servicePages.ts.
  const page = (name: string) => `${origin}/static/pages/${name}`;
  return {
    appName: 'Lanterna',
    companyName: 'Lanterna Pictures',
    theme: { ...theme, images: { logo: `${origin}/static/logo.svg` } },
    links: {
      helpDesk: page('help'),
      privacyPolicy: page('privacy'),
      termsAndConditions: page('terms'),
      grievanceRedressal: page('complaints'),
    },
    authenticationProviders: [
      'EMAIL_PASSWORD',
      'PHONE_NUMBER',
      'GOOGLE',
      'GOOGLE_IOS',
      'FACEBOOK',
      'APPLE',
      'ORVANE_SSO',
    ],
    contactEmails: { privacy: 'privacy@example.com', support: 'help@example.com' },
    allowedOtpCountryCodes: ['GB', 'IE', 'IN', 'PL'],
    interestEnabled: true,
    corvexEnabled: true,
    menuLinks: menuLinks(['home', 'films', 'shows', 'live', 'kids'], language),
  };
}

/** Keys that aren't here keep the client's own defaults. */
export const remoteConfig = {
  ASSET_RECOMMENDATION_ENABLED: 'true',
  ENABLE_SIGN_OUT_ALL_DEVICES: 'true',
  VIDEO_PLAYER_SCREEN_FIT: 'contain',
};
