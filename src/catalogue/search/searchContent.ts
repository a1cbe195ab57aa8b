import type { CancelToken } from 'axios';
import type { Asset } from '@/common/asset';
import { api } from '@/core/api/api';
import type { AppFilters } from '@/core/store/appActions';

export interface SearchBody extends AppFilters {
  limit?: number;
  offset?: number;
  query?: string;
}

export interface SearchAnswer {
  hits?: Asset[];
  total: number;
}

export async function searchContent(body: SearchBody, cancelToken?: CancelToken): Promise<SearchAnswer> {
  const { data } = await api().post('/search/search', body, { cancelToken });
  return data;
}
