/*
 * Tells whether the frame active at the television's position is an advertisement, rerendering
 * only when that answer changes. An unknown position counts as second 0.
 */
import { useSyncExternalStore } from 'react';
import type { Frame } from '@/common/asset';
import { isPlayingAd } from '@/common/playlist';
import { cast } from '@/platform/cast';
import { getActiveFrame } from '@/player/frames/getActiveFrame';

export function useIsPlayingAds(frames: Frame[] | undefined) {
  const read = () => isPlayingAd(getActiveFrame(frames, cast.streamPosition.current() ?? 0)?.type);
  return useSyncExternalStore(cast.streamPosition.subscribe, read, read);
}
