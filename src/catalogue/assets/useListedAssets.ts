import { useEffect, useMemo, useRef } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectViewer } from '@/core/user/viewer';
import { fetchListedAssets } from './actions';
import { selectAsset, selectAssets } from './selectors';

type AssetsState = Parameters<typeof selectAssets>[0];

/** The held assets of a list of ids, in its order; each missing one is asked for once while they are shown. */
export function useListedAssets(assetIds: string[]): Asset[] {
  const dispatch = useDispatch();
  const held = useSelector(
    (state: AssetsState) => assetIds.map((id) => selectAsset(id)(state)),
    shallowEqual,
  );
  const isReset = useSelector((state: AssetsState) => !selectAssets(state));
  const viewer = useSelector(selectViewer);
  const isOnline = useSelector(selectIsOnline);
  const asked = useRef(new Set<string>());

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was asked for another viewer or offline counts no more
  useEffect(() => {
    asked.current.clear();
  }, [viewer, isOnline]);

  useEffect(() => {
    if (isReset) asked.current.clear();
  }, [isReset]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: viewer, connection and reset, as above
  useEffect(() => {
    const missing = assetIds.filter((id, index) => !held[index] && !asked.current.has(id));
    if (!missing.length) return;
    for (const id of missing) asked.current.add(id);
    dispatch(fetchListedAssets(missing));
  }, [assetIds, held, isReset, viewer, isOnline, dispatch]);

  return useMemo(() => held.flatMap((asset) => asset ?? []), [held]);
}
