/*
 * Fetches a stretch of a page's rows and brings the answer into the form of a Page.
 */
import { assetShape } from '@/catalogue/assets/assetShape';
import { collectionShape } from '@/catalogue/collections/service';
import { anything, list, number, record, text } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { PageRequest } from './actions';
import { isJumbotronComponentType, type Page, type PageComponent } from './records';

/** How many rows one request asks for. */
export const PAGINATION_PAGE_LIMIT = 5;

/** Its place counts when the next rows are asked for, so that one without anything to show stays. */
function componentShape(value: unknown): PageComponent | undefined {
  const row = record<PageComponent>({ uuid: text, type: text, body: anything })(value);
  // The type has to be read first, since it decides whether the body is taken as an asset or as a
  // collection.
  const body = isJumbotronComponentType(row?.type) ? assetShape(row?.body) : collectionShape(row?.body);
  return row && { ...row, body };
}

const pageShape = record<Page>(
  {
    uuid: text,
    title: text,
    settings: record({ assetType: text }),
    components: record({ data: list(componentShape), count: number }, 'data'),
  },
  'components',
);

export async function getComponentsPage({
  pageUuid,
  skip = 0,
  limit = PAGINATION_PAGE_LIMIT,
}: PageRequest): Promise<Page> {
  // Skip 10 with limit 5 asks for the third slice; a renewal of three slices asks with skip 0 and
  // limit 15.
  const params = { skip, limit };
  // Encoding keeps an id with a slash or a question mark within its path segment.
  return recordOf(await api().get(`/page/${encodeURIComponent(pageUuid)}/components`, { params }), pageShape);
}
