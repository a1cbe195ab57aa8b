import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { fetchContinueWatching } from '@/catalogue/continueWatching/actions';
import { planResets } from '@/catalogue/resets';

/** Empties what the account's plan decides, so that the screens ask for it with their new rights. */
export function useResetAppAssets() {
  const dispatch = useDispatch();
  return useCallback(() => {
    for (const action of planResets()) dispatch(action);
    // No screen asks for this list.
    dispatch(fetchContinueWatching.request());
  }, [dispatch]);
}
