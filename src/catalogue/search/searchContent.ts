/*
 * Posts a search to the catalogue and returns the matching assets with their total, after passing
 * the answer through recordOf with the shape built here.
 */
import { assetsShape } from '@/catalogue/assets/assetShape';
import type { Asset } from '@/common/asset';
import { number, record } from '@/common/shapes';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import type { AppFilters } from '@/core/store/appActions';

export interface SearchBody extends AppFilters {
  limit?: number;
  offset?: number;
  query?: string;
  types?: string[];
}

interface SearchAnswer {
  /**
   * Optional, so a caller has to cope with an answer that carries only a total.
   */
  hits?: Asset[];
  total: number;
}

const answerShape = record<SearchAnswer>({ hits: assetsShape, total: number });

export async function searchContent(body: SearchBody, signal?: AbortSignal): Promise<SearchAnswer> {
  return recordOf(await api().post('/search/search', body, { signal, isRepeatable: true }), answerShape);
}
