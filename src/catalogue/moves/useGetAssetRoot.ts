import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { fetchAsset } from '@/catalogue/assets/actions';
import { selectAsset } from '@/catalogue/assets/selectors';
import type { Asset } from '@/common/asset';

/** Gives the held show of an episode; one that is missing is asked for, but not waited for. */
export function useGetAssetRoot() {
  const store = useStore<Parameters<ReturnType<typeof selectAsset>>[0]>();
  return useCallback(
    ({ rootId }: Asset) => {
      if (!rootId) return undefined;
      const root = selectAsset(rootId)(store.getState());
      if (!root) store.dispatch(fetchAsset.request(rootId));
      return root;
    },
    [store],
  );
}
