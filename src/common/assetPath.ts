import { type Asset, AssetType } from './asset';

export const moviePath = '/movie/:name/:id';
export const showPath = '/tv-show/:name/:id';
export const livePath = '/live/:name/:id';
export const defaultDetailsPath = '/:id';

const DETAILS_PATHS: Partial<Record<string, string>> = {
  [AssetType.MOVIE]: moviePath,
  [AssetType.LIVE_CHANNEL]: livePath,
  [AssetType.LIVE_EVENT]: livePath,
  [AssetType.EPISODE]: showPath,
  [AssetType.SEASON]: showPath,
  [AssetType.SHOW]: showPath,
};

export const transformAssetNameRegex = /[^A-Za-z0-9]+/g;

export function transformAssetName(name?: string) {
  return name ? name.replace(transformAssetNameRegex, '-').toLowerCase() : undefined;
}

/** Where the web client shows the asset; share links put its address in front. */
export function getAssetDetailsPath({
  id,
  type,
  administrativeName,
}: Pick<Asset, 'id' | 'administrativeName'> & { type?: AssetType }) {
  const path = (type && DETAILS_PATHS[type]) ?? defaultDetailsPath;
  // An id is inserted by a function because "$&" and the like have a meaning in a replacement text.
  return path.replace(':name', transformAssetName(administrativeName) ?? '').replace(':id', () => id);
}
