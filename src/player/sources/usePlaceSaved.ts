import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { updateWatchingProgress } from '@/catalogue/continueWatching/actions';
import { wait } from '@/common/wait';
import { selectIsLoading } from '@/core/store/appSelectors';

const LOOK_EVERY_MS = 50;
const PATIENCE = 3000;

/**
 * The first stream comes with the place where it resumes, so a save of that place has to arrive before it is asked for.
 * Later ones go on where the film is.
 */
export function usePlaceSaved(assetId?: string) {
  const store = useStore<Parameters<typeof selectIsLoading>[0]>();
  const isFirst = useRef(true);

  return useCallback(async () => {
    const isSaving = () => selectIsLoading(store.getState(), updateWatchingProgress.request.type, assetId);
    let patience = isFirst.current && assetId ? PATIENCE : 0;
    isFirst.current = false;
    for (; patience > 0 && isSaving(); patience -= LOOK_EVERY_MS) {
      await wait(LOOK_EVERY_MS);
    }
  }, [store, assetId]);
}
