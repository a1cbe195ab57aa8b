import { api } from '@/core/api/api';
import type { PageRequest } from './actions';
import type { Page } from './records';

/** How many rows one request asks for. */
export const PAGINATION_PAGE_LIMIT = 5;

export async function getComponentsPage({ pageUuid, skip = 0 }: PageRequest): Promise<Page> {
  const { data } = await api().get(`/page/${encodeURIComponent(pageUuid)}/components`, {
    params: { skip, limit: PAGINATION_PAGE_LIMIT },
  });
  return data;
}
