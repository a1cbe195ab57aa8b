/*
 * Holds the assets gathered so far and two counts in one reducer, so that clearing resets them
 * together. The operations do nothing but dispatch; their effect shows in the state that the next
 * render returns.
 */
import { useMemo, useReducer } from 'react';
import type { Asset } from './asset';

interface ListingState {
  assets: Asset[];
  total: number;
  deduplicatedAssetsCount: number;
}

type ListingAction =
  | { type: 'CLEAR_ASSETS' }
  | { type: 'ADD_ASSETS'; payload: Asset[] }
  | { type: 'SET_TOTAL_COUNT'; payload: number }
  | { type: 'ADD_DEDUPLICATED_ASSETS_COUNT'; payload: number };

/**
 * Serves as the first state and as the result of a clear, so it must never be mutated. Clearing a
 * listing that is still in this state returns the same object, and React sees no change.
 */
const EMPTY_LISTING: ListingState = { assets: [], total: 0, deduplicatedAssetsCount: 0 };

function listingReducer(state: ListingState, action: ListingAction): ListingState {
  switch (action.type) {
    case 'CLEAR_ASSETS':
      return EMPTY_LISTING;
    case 'ADD_ASSETS':
      // Builds a new array, so that readers comparing by identity notice the page. Items are
      // appended as they come, duplicates included.
      return { ...state, assets: [...state.assets, ...action.payload] };
    case 'SET_TOTAL_COUNT':
      return { ...state, total: action.payload };
    case 'ADD_DEDUPLICATED_ASSETS_COUNT':
      // Adds to the count, unlike the total, which is replaced: callers pass the number for one
      // page, not the sum.
      return { ...state, deduplicatedAssetsCount: state.deduplicatedAssetsCount + action.payload };
  }
}

/** A list of assets that grows page by page. */
export function useListingAssets() {
  const [{ assets, total, deduplicatedAssetsCount }, dispatch] = useReducer(listingReducer, EMPTY_LISTING);
  // React keeps dispatch the same between renders, so the operations can be made once and are fit
  // for dependency lists.
  const operations = useMemo(
    () => ({
      addAssets: (payload: Asset[]) => dispatch({ type: 'ADD_ASSETS', payload }),
      setTotalCount: (payload: number) => dispatch({ type: 'SET_TOTAL_COUNT', payload }),
      clearAssets: () => dispatch({ type: 'CLEAR_ASSETS' }),
      addDeduplicatedAssetsCount: (payload: number) =>
        dispatch({ type: 'ADD_DEDUPLICATED_ASSETS_COUNT', payload }),
    }),
    [],
  );
  return { assets, totalAssetsCount: total, deduplicatedAssetsCount, ...operations };
}
