/*
 * Renews a title's record when its page comes into sight, and each minute while a live title has
 * no button to offer.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { Asset } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { useEffectEvent } from '@/common/useEffectEvent';
import { usePolling } from '@/common/usePolling';
import { displayWatchButton } from '@/common/watchButton';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { fetchAsset } from './actions';
import { useAsset } from './useAsset';

const MINUTE = 60_000;

/**
 * `false` asks as for a viewer who isn't anonymous.
 */
const isAwaited = (asset?: Asset) => isAssetLiveType(asset) && !displayWatchButton(asset, false);

/** What may be watched changes: a title's own page asks for its record again whenever the viewer comes to it. */
export function useFreshAsset(assetId: string | undefined) {
  const dispatch = useDispatch();
  const held = useAsset(assetId);
  const { asset } = held;
  // Joined in an array because `&&` could skip the second hook, and hooks must run on every
  // render.
  const isSeen = [useIsFocused(), !useIsAppLeft()].every(Boolean);

  const renew = () => {
    // With nothing held yet, the first request is left to `useAsset`.
    if (asset) dispatch(fetchAsset.request(asset.id));
  };
  const renewNow = useEffectEvent(renew);
  useEffect(() => {
    if (isSeen) renewNow();
  }, [isSeen]);
  usePolling(renew, { interval: MINUTE, shouldRunPolling: isSeen && isAwaited(asset) });

  return held;
}
