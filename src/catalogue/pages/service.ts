import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { PageRequest } from './actions';
import type { Page } from './records';

/** How many rows one request asks for. */
export const PAGINATION_PAGE_LIMIT = 5;

export async function getComponentsPage({ pageUuid, skip = 0 }: PageRequest): Promise<Page> {
  const params = { skip, limit: PAGINATION_PAGE_LIMIT };
  return recordOf(await api().get(`/page/${encodeURIComponent(pageUuid)}/components`, { params }));
}
