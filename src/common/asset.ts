export const AssetType = {
  MOVIE: 'MOVIE',
  EPISODE: 'EPISODE',
  SEASON: 'SEASON',
  SHOW: 'SHOW',
  LIVE_CHANNEL: 'LIVE_CHANNEL',
  LIVE_EVENT: 'LIVE_EVENT',
} as const;
export type AssetType = (typeof AssetType)[keyof typeof AssetType];

export const ContentType = {
  MAIN: 'MAIN',
  TRAILER: 'TRAILER',
  EXTRA: 'EXTRA',
  LIVE: 'LIVE',
} as const;
export type ContentType = (typeof ContentType)[keyof typeof ContentType];

export const FrameType = {
  INTRO: 'INTRO',
  /** The closing credits. */
  CAPTIONS: 'CAPTIONS',
  RECAP: 'RECAP',
  ADS: 'ADS',
} as const;
export type FrameType = (typeof FrameType)[keyof typeof FrameType];

/** Whether the current viewer may play an asset, as the backend works it out. */
export const Watchable = {
  YES: 'YES',
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  NO_CONTENT: 'NO_CONTENT',
  /** For an anonymous viewer: after signing in. */
  PLAN_UPGRADE_REQUIRED: 'PLAN_UPGRADE_REQUIRED',
  YES_ANONYMOUS_ACCESS: 'YES_ANONYMOUS_ACCESS',
} as const;
export type Watchable = (typeof Watchable)[keyof typeof Watchable];

export const ImageType = {
  jumbotron: 'jumbotron',
  thumbnail: 'thumbnail',
  child: 'child',
  logo: 'logo',
  logoCentred: 'logoCentred',
  portrait: 'portrait',
  square: 'square',
  skyscraperWithLogo: 'skyscraperWithLogo',
  billboard: 'billboard',
  backgroundCentred: 'backgroundCentred',
  featureBannerHD: 'featureBannerHD',
  squareLogo: 'squareLogo',
  rectangle43Logo: 'rectangle43Logo',
} as const;
export type ImageType = (typeof ImageType)[keyof typeof ImageType];

/** Every row kind that the backend sends; a page draws only some of them. */
export const PageComponentType = {
  BILLBOARD: 'BILLBOARD',
  CAROUSEL: 'CAROUSEL',
  CONTINUE_WATCHING: 'CONTINUE_WATCHING',
  JUMBOTRON: 'JUMBOTRON',
  LANDSCAPE_CAROUSEL: 'LANDSCAPE_CAROUSEL',
  LARGE_PORTRAIT_CAROUSEL: 'LARGE_PORTRAIT_CAROUSEL',
  PORTRAIT_CAROUSEL: 'PORTRAIT_CAROUSEL',
  PORTRAIT_EXPANDABLE_CAROUSEL: 'PORTRAIT_EXPANDABLE_CAROUSEL',
  RECOMMENDATION: 'RECOMMENDATION',
  SKYSCRAPER_CAROUSEL: 'SKYSCRAPER_CAROUSEL',
  SQUARE_CAROUSEL: 'SQUARE_CAROUSEL',
  FEATURED_ASSET: 'FEATURED_ASSET',
} as const;
export type PageComponentType = (typeof PageComponentType)[keyof typeof PageComponentType];

export const DataType = {
  CONTINUE_WATCHING: 'continueWatching',
  COLLECTION: 'collection',
  ASSET: 'asset',
} as const;
export type DataType = (typeof DataType)[keyof typeof DataType];

export const ContinueWatchingEvent = {
  STARTED: 'STARTED',
  PROGRESSED: 'PROGRESSED',
  CLOSED: 'CLOSED',
  FINISHED: 'FINISHED',
  NEXT_INITIALIZED: 'NEXT_INITIALIZED',
} as const;
export type ContinueWatchingEvent = (typeof ContinueWatchingEvent)[keyof typeof ContinueWatchingEvent];

/** For whom a playback source is asked when the phone itself doesn't play it. */
export const GetAssetTokenType = {
  CHROMECAST: 'CHROMECAST',
  AIRPLAY: 'AIRPLAY',
} as const;
export type GetAssetTokenType = (typeof GetAssetTokenType)[keyof typeof GetAssetTokenType];

/** A marked stretch of a content, in seconds from its beginning. */
export interface Frame {
  type: FrameType;
  start: number;
  end: number;
  /** The advertisement break's id; only with `ADS`, like `ads`. */
  id?: string;
  ads?: FrameAd[];
}

interface FrameAd {
  id: string;
  start: number;
  end: number;
}

export interface AssetContent {
  type: ContentType;
  /** The content id of playback requests. */
  slug: string;
  /** The media source id: what cast items and analytics know the content by. */
  sourceUuid: string;
  resourceUuid?: string;
  frames?: Frame[];
  /** What a website's player plays; only websites have it. */
  video?: unknown;
}

export interface AssetImage {
  type: ImageType;
  /** Complete only with a size suffix such as "_350x197". */
  url: string;
}

export interface CrewMember {
  /** The role, such as "CAST" or "DIRECTOR". */
  type: string;
  name: string;
}

interface Censorship {
  name?: string;
  minAge?: number;
}

export interface Asset {
  id: string;
  type: AssetType;
  name: string;
  /** The name in addresses, the same in every language. */
  administrativeName?: string;
  description?: string;
  /** Seconds. */
  duration?: number;
  /** Of a show also a span, such as "2011–2019". */
  year?: number | string;
  genres?: string[];
  moods?: string[];
  crew?: CrewMember[];
  censorships?: Censorship;
  appropriatenessTags?: string[];
  contents?: AssetContent[];
  images?: AssetImage[];
  watchable?: Watchable;
  planUpgradeRequired?: boolean;
  inRegion?: boolean;
  isOfflineAccessEnabled?: boolean;
  /** When a live channel or event starts: a date-time text or milliseconds. */
  availableFrom?: string | number;
  /** A live channel or event is on air. */
  live?: boolean;
  /** Position of a season in its show and of an episode in its season, from 1. */
  order?: number;
  /** A show's seasons, a season's episodes. */
  children?: Asset[];
  /** An episode's season. */
  parentId?: string;
  parent?: Asset;
  /** The show of an episode or a season. */
  rootId?: string;
  root?: Asset;
}

export function getAssetContentWithType(asset: Asset | undefined, type: ContentType) {
  return asset?.contents?.find((content) => content.type === type);
}

export function getAssetImageWithType(asset: Asset | undefined, type: ImageType) {
  return asset?.images?.find((image) => image.type === type);
}

export function getAssetRootImageWithType(asset: Asset | undefined, type: ImageType) {
  return getAssetImageWithType(asset?.root, type);
}

export function isAssetWatchable(watchable: Watchable | undefined) {
  return watchable === Watchable.YES || watchable === Watchable.YES_ANONYMOUS_ACCESS;
}

/** Before the sign-in only some titles are open. */
export function isAssetLocked({ watchable }: Asset, isAnonymous: boolean) {
  return isAnonymous && watchable !== Watchable.YES_ANONYMOUS_ACCESS;
}

export function mapAssetsForItemsPresentedEvent(assets: Asset[]) {
  return assets.map(({ id, name }) => ({ asset_id: id, asset_name: name }));
}

/** Each title once, where it stands first. */
export function uniqueAssets(assets: Asset[]) {
  const ids = new Set<string>();
  return assets.filter(({ id }) => !ids.has(id) && ids.add(id));
}
