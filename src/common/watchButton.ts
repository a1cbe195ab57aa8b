/*
 * Derives from an asset's fields what to show for it: the button, the trailer, the image, the
 * details tab and the fading. The functions share no state and need no order of calls. The content
 * that getAssetTrailer finds has the type that the jumbotron's trailer check takes.
 */
import {
  type Asset,
  type AssetContent,
  AssetType,
  ContentType,
  getAssetContentWithType,
  getAssetImageWithType,
  ImageType,
  isAssetWatchable,
  Watchable,
} from './asset';
import { isAssetLiveType, isLiveStreamActive } from './live';

export const ButtonToDisplay = {
  WATCH: 'WATCH',
  TRAILER: 'TRAILER',
  UPGRADE_TO_WATCH: 'UPGRADE_TO_WATCH',
  SIGN_IN_TO_WATCH: 'SIGN_IN_TO_WATCH',
} as const;
/**
 * Shares its name with the object above, so that one import serves as value and as type.
 */
export type ButtonToDisplay = (typeof ButtonToDisplay)[keyof typeof ButtonToDisplay];

/** A trailer and the asset, or the season of it, that it belongs to. */
export interface AssetTrailer {
  asset: Asset;
  content: AssetContent;
}

export const isLive = isAssetLiveType;
export const isLiveActive = isLiveStreamActive;

export function displayWatchButton(
  asset: Asset | undefined,
  isAnonymous: boolean,
): ButtonToDisplay | undefined {
  if (isAssetWatchable(asset?.watchable)) return ButtonToDisplay.WATCH;
  // What is neither watchable nor held back by the plan gets no button, and a missing asset ends
  // here too.
  if (asset?.watchable !== Watchable.PLAN_UPGRADE_REQUIRED) return undefined;
  return isAnonymous ? ButtonToDisplay.SIGN_IN_TO_WATCH : ButtonToDisplay.UPGRADE_TO_WATCH;
}

/** The chosen season's trailer when it has one, else the asset's own. */
export function getAssetTrailer(asset?: Asset, seasonId?: string): AssetTrailer | undefined {
  const season =
    asset?.type === AssetType.SHOW && seasonId
      ? asset.children?.find(({ id }) => id === seasonId)
      : undefined;
  // The order is the precedence. An unknown season id leaves the first candidate undefined, and
  // the asset's own trailer is tried next.
  for (const candidate of [season, asset]) {
    const content = getAssetContentWithType(candidate, ContentType.TRAILER);
    if (candidate && content) return { asset: candidate, content };
  }
  return undefined;
}

export function shouldDisplayTrailerButtonOnJumbotron(asset?: Asset, trailer?: AssetContent) {
  return asset?.watchable === Watchable.NO_CONTENT && trailer !== undefined;
}

export function isAssetOfTypes(asset: Asset | undefined, types: readonly AssetType[]) {
  return asset !== undefined && types.includes(asset.type);
}

export function getJumbotronImage(asset: Asset | undefined, square: boolean) {
  const image = getAssetImageWithType(asset, square ? ImageType.square : ImageType.jumbotron);
  // The size goes straight onto the end of the url: one ending in /a becomes /a_512x512 when
  // square, else /a_1280x720.
  return image && `${image.url}${square ? '_512x512' : '_1280x720'}`;
}

export function shouldDisplayDetailsTab({
  crew,
  year,
  moods,
  genres,
  censorships,
  appropriatenessTags,
}: Asset) {
  const hasEntries = [crew, moods, genres, appropriatenessTags].some((list) => list?.length);
  // Zero counts as absent, as an empty list does above: a minAge of 12 alone is enough for the
  // tab, a minAge of 0 isn't.
  return hasEntries || Boolean(year || censorships?.minAge);
}

/** An upgrade is worth offering to somebody signed in; an anonymous viewer sees what is free stand out. */
export function checkShouldFadeOutEpisode({ watchable }: Asset, isAnonymous: boolean) {
  if (isAnonymous) return watchable !== Watchable.YES_ANONYMOUS_ACCESS;
  // An undefined status stays unfaded here, unlike for the anonymous viewer above.
  return (
    watchable !== undefined && watchable !== Watchable.PLAN_UPGRADE_REQUIRED && !isAssetWatchable(watchable)
  );
}
