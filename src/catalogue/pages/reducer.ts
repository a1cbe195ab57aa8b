/*
 * Holds the loaded pages by id and joins their slices.
 */
import type { UnknownAction } from 'redux';
import { dataAged, viewerChanged } from '@/core/user/actions';
import { fetchPage } from './actions';
import type { Page } from './records';

export interface PagesState {
  pagesData?: Record<string, Page>;
  /** The ids of those that are still to be loaded anew. */
  outdated?: string[];
}

export function pagesReducer(state: PagesState = {}, action: UnknownAction): PagesState {
  if (fetchPage.success.match(action)) {
    const { data: page, skip = 0 } = action.payload;
    const before = state.pagesData?.[page.uuid]?.components.data ?? [];
    // Held rows from skip on are replaced: with ten held, a slice at 5 keeps the first five and
    // drops the rest, so a repeated request doubles nothing.
    const rows = [...before.slice(0, skip), ...page.components.data];
    return {
      outdated: state.outdated?.filter((uuid) => skip || uuid !== page.uuid),
      pagesData: {
        ...state.pagesData,
        [page.uuid]: { ...page, components: { data: rows, count: page.components.count } },
      },
    };
  }
  // Aged pages stay readable; an answer from the first row on takes its page off this list.
  if (dataAged.match(action)) return { ...state, outdated: Object.keys(state.pagesData ?? {}) };
  if (viewerChanged.match(action)) return {};
  return state;
}
