/*
 * Holds the loaded titles by id, beside a list of those grown old. Ageing lists every held id,
 * each title that arrives leaves the list, and a reset or another viewer empties both.
 */
import isEqual from 'fast-deep-equal';
import type { UnknownAction } from 'redux';
import { dataAged, viewerChanged } from '@/core/user/actions';
import { type AssetsById, dropAsset, fetchAsset, resetAssets, setMultipleAssets } from './actions';

export interface AssetsState {
  assetsData?: AssetsById;
  /** The ids of those that are still to be loaded anew. */
  outdated?: string[];
}

export function assetsReducer(state: AssetsState = {}, action: UnknownAction): AssetsState {
  const hold = (assets: AssetsById) => {
    // Titles are asked for again and again, and nearly always equal.
    const news = Object.entries(assets).filter(([id, asset]) => !isEqual(state.assetsData?.[id], asset));
    // An equal title keeps its old object, so whoever selects it sees no change, yet it leaves
    // `outdated` because it was just confirmed.
    return {
      outdated: state.outdated?.filter((id) => !assets[id]),
      assetsData: { ...state.assetsData, ...Object.fromEntries(news) },
    };
  };

  if (fetchAsset.success.match(action)) return hold({ [action.payload.id]: action.payload });
  if (setMultipleAssets.match(action)) return hold(action.payload);
  if (dropAsset.match(action)) {
    const { [action.payload]: dropped, ...others } = state.assetsData ?? {};
    return dropped ? { ...state, assetsData: others } : state;
  }
  // The titles themselves stay, to be shown until their successors arrive.
  if (dataAged.match(action)) return { ...state, outdated: Object.keys(state.assetsData ?? {}) };
  if (resetAssets.match(action) || viewerChanged.match(action)) return {};
  return state;
}
