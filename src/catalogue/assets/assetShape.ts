import type { Asset, AssetContent, AssetImage, CrewMember } from '@/common/asset';
import { flag, list, number, record, type Shape, text } from '@/common/shapes';

/** A title and those inside and around it. */
export const assetShape: Shape<Asset> = record<Asset>(
  {
    id: text,
    type: text,
    // Many texts are made with it.
    name: (name) => text(name) ?? '',
    administrativeName: text,
    description: text,
    duration: number,
    year: number,
    genres: list(text),
    moods: list(text),
    crew: list(record<CrewMember>({ type: text, name: text }, 'name')),
    censorships: record({ name: text, minAge: number }),
    appropriatenessTags: list(text),
    contents: list(
      record<AssetContent>({ type: text, slug: text, sourceUuid: text, frames: list(record({})) }),
    ),
    images: list(record<AssetImage>({ type: text, url: text }, 'url')),
    isOfflineAccessEnabled: flag,
    live: flag,
    order: number,
    children: (titles) => list(assetShape)(titles),
    parentId: text,
    parent: (title) => assetShape(title),
    rootId: text,
    root: (title) => assetShape(title),
  },
  'id',
);
