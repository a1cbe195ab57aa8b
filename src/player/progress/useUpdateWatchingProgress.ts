import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type ProgressUpdate, updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectAccount } from '@/core/user/viewer';

/** Progress made offline isn't saved, nor what an account that has gone leaves behind: the next one would get it. */
export function useUpdateWatchingProgress() {
  const store = useStore<Parameters<typeof selectIsOnline>[0] & Parameters<typeof selectAccount>[0]>();

  return useCallback(
    (update?: ProgressUpdate) => {
      const state = store.getState();
      if (!update || !selectIsOnline(state) || !selectAccount(state)) return;
      const { continueWatchingItem: item, frames } = update;
      const currentSecond = Math.floor(item.currentSecond || 0);
      store.dispatch(
        updateWatchingProgress.request({ continueWatchingItem: { ...item, currentSecond }, frames }),
      );
    },
    [store],
  );
}
