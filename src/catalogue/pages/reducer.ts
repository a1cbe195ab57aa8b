import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import { fetchPage } from './actions';
import type { Page } from './records';

export interface PagesState {
  pagesData?: Record<string, Page>;
}

export function pagesReducer(state: PagesState = {}, action: UnknownAction): PagesState {
  if (fetchPage.success.match(action)) {
    const { data: page, skip = 0 } = action.payload;
    const before = state.pagesData?.[page.uuid]?.components.data ?? [];
    const rows = [...before.slice(0, skip), ...page.components.data];
    return {
      pagesData: {
        ...state.pagesData,
        [page.uuid]: { ...page, components: { data: rows, count: page.components.count } },
      },
    };
  }
  if (viewerChanged.match(action)) return {};
  return state;
}
