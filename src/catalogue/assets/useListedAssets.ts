import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useRef } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectAgedAt } from '@/core/user/selectors';
import { selectViewer } from '@/core/user/viewer';
import { fetchListedAssets } from './actions';
import { selectAsset, selectAssets, selectWantedAssets } from './selectors';

type AssetsState = Parameters<typeof selectAssets>[0];

/**
 * The held assets of a list of ids, in its order; each missing one is asked for once while they are shown. Those that
 * have grown old can wait until the viewer comes to them.
 */
export function useListedAssets(assetIds: string[]): Asset[] {
  const dispatch = useDispatch();
  const held = useSelector(
    (state: AssetsState) => assetIds.map((id) => selectAsset(id)(state)),
    shallowEqual,
  );
  const isFocused = useIsFocused();
  const wanted = useSelector(
    (state: AssetsState) =>
      selectWantedAssets(state, assetIds).filter((id) => isFocused || !selectAsset(id)(state)),
    shallowEqual,
  );
  const isReset = useSelector((state: AssetsState) => !selectAssets(state));
  const viewer = useSelector(selectViewer);
  const isOnline = useSelector(selectIsOnline);
  const agedAt = useSelector(selectAgedAt);
  const asked = useRef(new Set<string>());

  // biome-ignore lint/correctness/useExhaustiveDependencies: what was asked for somebody else, offline or long ago
  useEffect(() => {
    asked.current.clear();
  }, [viewer, isOnline, agedAt]);

  useEffect(() => {
    if (isReset) asked.current.clear();
  }, [isReset]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reset, viewer, connection and age, as above
  useEffect(() => {
    const missing = wanted.filter((id) => !asked.current.has(id));
    if (!missing.length) return;
    for (const id of missing) asked.current.add(id);
    dispatch(fetchListedAssets(missing));
  }, [wanted, isReset, viewer, isOnline, agedAt, dispatch]);

  return useMemo(() => held.flatMap((asset) => asset ?? []), [held]);
}
