import { assetsShape } from '@/catalogue/assets/assetShape';
import { searchContent } from '@/catalogue/search/searchContent';
import { uniqueAssets } from '@/common/asset';
import { anything, record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { isEmpty } from '@/core/store/isEmpty';
import type { Collection } from './records';

/** A collection that is fetched by itself is filled up to this many items. */
export const carouselAssetLimit = 21;

export const collectionShape = record<Collection>({
  title: text,
  administrativeName: text,
  assets: assetsShape,
  link: record<NonNullable<Collection['link']>>({ type: text, uuid: text }),
  filters: anything,
});

export async function getCollection(collectionId: string): Promise<Collection> {
  return recordOf(await api().get(`/collection/${encodeURIComponent(collectionId)}`), collectionShape);
}

export async function filterCollectionAssets({ assets: own = [], filters }: Collection) {
  if (own.length >= carouselAssetLimit || isEmpty(filters)) return own;
  try {
    const { hits = [] } = await searchContent({
      ...filters,
      limit: carouselAssetLimit - own.length,
      offset: 0,
    });
    return uniqueAssets([...own, ...hits]);
  } catch (error) {
    // Without a title of its own it would pass for an empty one.
    if (!own.length) throw error;
    console.warn('FAILED TO LOAD CAROUSEL SEARCH');
    return own;
  }
}
