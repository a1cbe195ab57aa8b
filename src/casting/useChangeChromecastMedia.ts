/*
 * Gives a component a function that loads the casting code on demand and hands it the store and
 * the title. The static imports from there are types only, which load nothing.
 */
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { retry } from '@/common/retry';
import type { CastRootState } from './titles/castTitle';
import type { CastTitle } from './titles/getChromecastSource';

/** Its code comes when it is first used. */
export function useChangeChromecastMedia() {
  const store = useStore<CastRootState>();
  return useCallback(
    async (title: CastTitle) => {
      const { changeChromecastMedia } = await retry(() => import('./titles/changeChromecastMedia'));
      await changeChromecastMedia(store, title);
    },
    [store],
  );
}
