import { createAsyncAction } from '@/core/store/asyncAction';
import type { Page } from './records';

export interface PageRequest {
  pageUuid: string;
  /** How many rows stand before the requested ones. */
  skip?: number;
  /** How many are requested, if not as many as always. */
  limit?: number;
}

export const fetchPage = createAsyncAction<PageRequest, { data: Page; skip?: number }>('FETCH_PAGE');
