/*
 * Holds the loaded collections by id, beside a list of the ids that have grown old. Ageing marks
 * what is held without removing it, so a row keeps its content until a successful fetch replaces
 * the record and takes its id off the list. Another viewer starts with nothing. The selectors
 * expect this state under the collections key.
 */
import type { UnknownAction } from 'redux';
import { AssetType, DataType, PageComponentType } from '@/common/asset';
import { dataAged, viewerChanged } from '@/core/user/actions';
import { fetchCollection, updateContinueWatchingCollection } from './actions';
import type { Collection, WatchedAsset } from './records';

interface CollectionsState {
  data?: Record<string, Collection>;
  /** The ids of those that are still to be loaded anew. */
  outdated?: string[];
}

export function collectionsReducer(state: CollectionsState = {}, action: UnknownAction): CollectionsState {
  if (fetchCollection.success.match(action)) {
    const { collectionId, collection } = action.payload;
    return {
      outdated: state.outdated?.filter((id) => id !== collectionId),
      data: { ...state.data, [collectionId]: collection },
    };
  }
  if (updateContinueWatchingCollection.match(action)) {
    // The row may not be loaded yet: it then comes into being with the watched asset alone.
    const row = state.data?.[DataType.CONTINUE_WATCHING];
    return {
      ...state,
      data: {
        ...state.data,
        [DataType.CONTINUE_WATCHING]: {
          ...row,
          title: 'Continue Watching',
          administrativeName: PageComponentType.CONTINUE_WATCHING,
          assets: putFirst(action.payload, row?.assets ?? []),
        },
      },
    };
  }
  if (dataAged.match(action)) return { ...state, outdated: Object.keys(state.data ?? {}) };
  if (viewerChanged.match(action)) return {};
  return state;
}

/** A show has one item in the row, whichever of its episodes was watched last. */
function putFirst(watched: WatchedAsset, assets: WatchedAsset[]) {
  // A film, or an asset without rootId, goes only if it is the watched one itself. With a1 and b1
  // of the shows a and b held, watching a2 gives a2, b1.
  const others = assets.filter((asset) =>
    asset.type === AssetType.MOVIE || !asset.rootId
      ? asset.id !== watched.id
      : asset.rootId !== watched.rootId,
  );
  return [watched, ...others];
}

export const selectCollection =
  (id: string | undefined) =>
  ({ collections }: { collections: CollectionsState }) =>
    id ? collections.data?.[id] : undefined;

export const selectIsCollectionOutdated =
  (id = '') =>
  ({ collections }: { collections: CollectionsState }) =>
    !!collections.outdated?.includes(id);
