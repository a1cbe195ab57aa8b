/*
 * Holds the viewer's downloads in the store, where absent data means "not known yet" and an empty
 * list means "known to be none". Starts and fetched lists add items, updates change one in place,
 * and removals filter it out. Actions that change nothing mostly return the same state object, so
 * that subscribers see no change.
 */
import type { UnknownAction } from 'redux';
import { viewerChanged } from '@/core/user/actions';
import type { DownloadAssetData } from './actions';
import * as actions from './actions';

export interface DownloadState {
  /** Absent until it is known what this device holds. */
  data?: DownloadAssetData[];
}

export function downloadReducer(state: DownloadState = {}, action: UnknownAction): DownloadState {
  const { data = [] } = state;
  if (actions.startDownloadAsset.success.match(action)) {
    // A film that is started again replaces its former entry and moves to the end: with a and b
    // held, a new a gives b, a.
    return { data: [...without(data, action.payload.id), action.payload] };
  }
  if (actions.updateDownloadAsset.success.match(action)) {
    const { assetId, ...change } = action.payload;
    return changeItem(state, assetId, change);
  }
  if (actions.removeDownloadId.match(action)) {
    return changeItem(state, action.payload, { downloadId: undefined });
  }
  if (
    actions.removeDownloadAsset.success.match(action) ||
    actions.stopDownloadingAsset.success.match(action)
  ) {
    return state.data ? { data: without(data, action.payload) } : state;
  }
  if (actions.fetchDownloadedAssetsList.success.match(action)) {
    const held = new Set(data.map(({ id }) => id));
    const added = action.payload.filter(({ id }) => !held.has(id));
    // Items already held win over fetched ones of the same id. An empty answer still has to set
    // data the first time, since it makes the list known.
    return state.data && !added.length ? state : { data: [...data, ...added] };
  }
  // The films stay on the device, for the account's next sign-in; another plan or profile keeps them in sight.
  if (viewerChanged.match(action) && action.payload === 'account') return {};
  return state;
}

const without = (data: DownloadAssetData[], assetId: string) => data.filter(({ id }) => id !== assetId);

function changeItem(
  state: DownloadState,
  assetId: string,
  change: Partial<DownloadAssetData>,
): DownloadState {
  const held = state.data?.find(({ id }) => id === assetId);
  const isNew = Object.entries(change).some(([name, value]) => held?.[name as keyof typeof held] !== value);
  if (!held || !isNew) return state;
  // Only the changed item becomes a new object; the others keep their identity.
  return { data: state.data?.map((item) => (item === held ? { ...held, ...change } : item)) };
}
