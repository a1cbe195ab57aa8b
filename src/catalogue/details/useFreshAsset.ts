/*
 * Hands out the held record of an asset and asks for it again when its page comes into view. While
 * a live asset has no watch button yet, it is also polled every minute, so the button can appear
 * without the viewer leaving.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import { fetchAsset } from '@/catalogue/assets/actions';
import { useAsset } from '@/catalogue/assets/useAsset';
import type { Asset } from '@/common/asset';
import { isAssetLiveType } from '@/common/live';
import { usePolling } from '@/common/usePolling';
import { displayWatchButton } from '@/common/watchButton';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';

const MINUTE = 60_000;

const isAwaited = (asset?: Asset) => isAssetLiveType(asset) && !displayWatchButton(asset, false);

/** For a title's own page: the held record, asked for again whenever the viewer comes to it. What may be watched changes. */
export function useFreshAsset(assetId: string | undefined) {
  const dispatch = useDispatch();
  const held = useAsset(assetId);
  const { asset } = held;
  // Both hooks stand in an array so that they run on every render. With && the second would be
  // skipped while the screen is out of focus, which breaks React's order of hooks.
  const isSeen = [useIsFocused(), !useIsAppLeft()].every(Boolean);

  const renew = () => {
    if (asset) dispatch(fetchAsset.request(asset.id));
  };
  // Reads the latest asset without making it a dependency of the effect; otherwise every renewed
  // record could set off the next request.
  const renewNow = useEffectEvent(renew);
  useEffect(() => {
    if (isSeen) renewNow();
  }, [isSeen]);
  usePolling(renew, { interval: MINUTE, shouldRunPolling: isSeen && isAwaited(asset) });

  return held;
}
