import type { Collection } from '@/catalogue/collections/records';
import { type Asset, PageComponentType } from '@/common/asset';

/** One row of a page: an asset for a jumbotron or a featured asset, a collection for the carousels. */
export interface PageComponent {
  uuid: string;
  type: PageComponentType;
  body?: Asset | Collection;
}

export const isJumbotronComponentType = (type: PageComponentType | undefined) =>
  type === PageComponentType.JUMBOTRON || type === PageComponentType.FEATURED_ASSET;

export interface Page {
  uuid: string;
  title: string;
  /** With an asset type the page's header offers filters. */
  settings?: { assetType?: string };
  components: {
    data: PageComponent[];
    /** How many rows the page has in all. */
    count: number;
  };
}
