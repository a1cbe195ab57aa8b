import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type ProgressUpdate, updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { selectIsOnline } from '@/core/settings/selectors';

/** Progress made offline isn't saved. */
export function useUpdateWatchingProgress() {
  const store = useStore<Parameters<typeof selectIsOnline>[0]>();

  return useCallback(
    (update?: ProgressUpdate) => {
      if (!update || !selectIsOnline(store.getState())) return;
      const { continueWatchingItem: item, frames } = update;
      const currentSecond = Math.floor(item.currentSecond || 0);
      store.dispatch(
        updateWatchingProgress.request({ continueWatchingItem: { ...item, currentSecond }, frames }),
      );
    },
    [store],
  );
}
