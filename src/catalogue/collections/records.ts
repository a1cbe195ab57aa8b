import type { SearchBody } from '@/catalogue/search/searchContent';
import type { Asset } from '@/common/asset';

/** An item of the continue-watching row knows where the viewer stopped. */
export type WatchedAsset = Asset & { currentSecond?: number };

export interface Collection {
  /** A row without a title has no heading. */
  title?: string;
  administrativeName?: string;
  assets?: WatchedAsset[];
  /** Where the heading leads. */
  link?: { type: 'COLLECTION' | 'CUSTOM_PAGE'; uuid?: string };
  /** A search whose results fill the collection up. */
  filters?: SearchBody;
}
