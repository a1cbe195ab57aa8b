import {
  type Asset,
  type AssetContent,
  type AssetImage,
  type CrewMember,
  uniqueAssets,
} from '@/common/asset';
import { framesShape } from '@/common/playlist';
import {
  anything,
  flag,
  list,
  type Members,
  moment,
  number,
  record,
  type Shape,
  text,
} from '@/common/shapes';

const members: Members<Asset> = {
  id: text,
  type: text,
  // Many texts are made with it.
  name: (name) => text(name) ?? '',
  administrativeName: text,
  description: text,
  duration: number,
  year: (year) => number(year) ?? text(year),
  genres: list(text),
  moods: list(text),
  crew: list(record<CrewMember>({ type: text, name: text }, 'name')),
  // Written as "16+", an age keeps children away too.
  censorships: record({ name: text, minAge: (age) => number(/\d+/.exec(text(age) ?? '')?.[0]) }),
  appropriatenessTags: list(text),
  contents: list(
    record<AssetContent>({
      type: text,
      slug: text,
      sourceUuid: text,
      resourceUuid: text,
      frames: framesShape,
      video: anything,
    }),
  ),
  images: list(record<AssetImage>({ type: text, url: text }, 'url')),
  watchable: text,
  planUpgradeRequired: flag,
  inRegion: flag,
  isOfflineAccessEnabled: flag,
  availableFrom: moment,
  live: flag,
  order: number,
  children: (titles) => assetsShape(titles),
  parentId: text,
  parent: (title) => record(members)(title),
  rootId: text,
  root: (title) => record(members)(title),
};

/** A title and those inside and around it; only for the season and the show that it belongs to, an id isn't needed. */
export const assetShape = record(members, 'id');

/** Each title once: lists tell them apart by their ids. */
export const assetsShape: Shape<Asset[]> = (value) => {
  const assets = list(assetShape)(value);
  return assets && uniqueAssets(assets);
};
