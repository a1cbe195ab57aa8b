import { type AssetContent, AssetType, ContentType } from './asset';

// Catalogue and listings

export const SEARCH_PAGE_SIZE = 10;

/** What the listing can be sorted by; an option with a `labelKey` is translated where it is shown. */
export const SORTING_OPTIONS = [
  { label: 'A-Z', value: 'ASC' },
  { label: 'Z-A', value: 'DESC' },
  { labelKey: 'asset.recommendedSorting', value: 'RELEVANCE' },
  { labelKey: 'asset.releaseDate', value: 'YEAR' },
] as const;
export type SortingOption = (typeof SORTING_OPTIONS)[number];
export type SortingValue = SortingOption['value'];

/** Opened from a row, these lead to the details of their show. */
export const ASSET_TYPES_ROOT_REDIRECT: readonly AssetType[] = [AssetType.EPISODE, AssetType.SEASON];

export const ASSET_DESCRIPTION_MAX_LENGTH = 200;
/** Percent of the available width on phones; tablets divide it by 1.5. */
export const ASSET_LOGO_PERCENTAGE_WITH = 70;
export const ASSET_LOGO_ASPECT_RATIO = 2.35;

// Video quality, in pixels

export const PLAN_HEIGHT_FOR_4K = 2160;
export const PLAN_HEIGHT_FOR_HD = 1080;
export const MAX_WIDTH_FOR_4K = 3840;
export const MAX_WIDTH_FOR_HD = 1280;
export const MAX_WIDTH_FOR_SD = 960;
export const MAX_SUPPORTED_WIDTH_FOR_MOBILE = 1920;
export const WIDTH_FOR_DATA_SAVER = 480;
export const DEFAULT_WIDTH_FOR_TRAILERS = 1280;
export const DEFAULT_WIDTH_WHEN_AUTO_REDUCING = 960;

// Playback, progress and casting

/** Seconds; a stored position this close to the end starts the title anew. */
export const TIME_BREAK_TILL_VIDEO_END = 20;
/** Seconds shown again when the title goes on after an advertisement break. */
export const TIME_BREAK_TILL_LAST_MOMENT = 5;

/** Milliseconds between two progress reports, and between two heartbeats of the analytics. */
export const CONTINUE_WATCHING_INTERVAL_API = 60000;

export const SourcePlaybackMode = { ONLINE: 'ONLINE', OFFLINE: 'OFFLINE' } as const;
export type SourcePlaybackMode = (typeof SourcePlaybackMode)[keyof typeof SourcePlaybackMode];

/** States of the cast receiver's player that count as buffering. */
export const CHROMECAST_MEDIA_LOADING_STATES: readonly string[] = ['buffering', 'loading'];
export const CHROMECAST_PRELOAD_TIME = 10;
/** Holds for plans that say nothing about casting. */
export const CHROMECAST_DEFAULT_IS_ALLOWED_TO_USE = true;

export const ACTIONS_ICON_SIZE = 23;
export const CAST_ITEM_ICON_SIZE = 20;

// Profiles and settings

export const MATURITY_KIDS_VALUE = 7;
export const DEFAULT_MATURITY_VALUE = 21;

export const PROFILE_EDIT_ITEMS_KEYS = ['playTrailer', 'playNextEpisode'] as const;
/** Playback settings that other platforms have and this client never shows. */
export const mobileExcludedPlaybackSettings: readonly string[] = ['mutePreview', 'playTrailer'];

export const DEFAULT_USER_LANGUAGE = 'en';

// Sign-in, links and payments

export const SocialAuthenticationProviders = {
  FACEBOOK: 'FACEBOOK',
  TWITTER: 'TWITTER',
  GOOGLE: 'GOOGLE',
  GOOGLE_IOS: 'GOOGLE_IOS',
  APPLE: 'APPLE',
} as const;
export type SocialAuthenticationProviders =
  (typeof SocialAuthenticationProviders)[keyof typeof SocialAuthenticationProviders];

export const CustomAuthenticationProviders = {
  EMAIL_PASSWORD: 'EMAIL_PASSWORD',
  PHONE_NUMBER: 'PHONE_NUMBER',
} as const;
export type CustomAuthenticationProviders =
  (typeof CustomAuthenticationProviders)[keyof typeof CustomAuthenticationProviders];

/** Why a social sign-in button is shown. */
export const SocialLoginVariant = {
  LOGIN: 'LOGIN',
  REGISTER: 'REGISTER',
  REAUTHENTICATE: 'REAUTHENTICATE',
} as const;
export type SocialLoginVariant = (typeof SocialLoginVariant)[keyof typeof SocialLoginVariant];

/** The query key under which a link carries a partner's sign-in token. */
export const PARTNER_INTEGRATION_TOKEN_KEY = 'partnerAuthToken';

/** What a plan's description, written in HTML, may keep. */
export const planDetailsHTMLTagsToRender: readonly string[] = ['p', 'strong', 'em', 'u', 'a'];
export const planDetailsHTMLAttributesToRender: readonly string[] = ['href', 'rel', 'target'];

export const ErrorResponseStatus = {
  NOT_AVAILABLE_IN_REGION: 'Asset is not available in users region',
} as const;

// Inputs, colours and storage

export const CodeInputType = {
  PIN_VALIDATION: 'Pin validation',
  PIN_MANAGE: 'Pin manage',
} as const;
export type CodeInputType = (typeof CodeInputType)[keyof typeof CodeInputType];

export const CELL_COUNT_OTP = 6;
export const CELL_COUNT_PREPAID_PIN = 8;
export const CELL_COUNT_ACTIVATE_TV = 6;

export const DEFAULT_ICON_BUTTON_HIT_SLOP = { top: 8, bottom: 8, left: 8, right: 8 };

export const APP_THEME_STORAGE_KEY = 'appTheme';

/** Stand in while no theme is known. */
export const APP_DEFAULT_COLORS = { background: '#000', white: '#fff', icon: '#000' } as const;
export const DEFAULT_GRADIENT = [APP_DEFAULT_COLORS.white, APP_DEFAULT_COLORS.background] as const;

/** Trailers and extras leave no trace in the analytics. */
export function shouldTrackEvents(content?: AssetContent) {
  return content?.type === ContentType.LIVE || content?.type === ContentType.MAIN;
}
