import { useState } from 'react';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import type { VideoSource } from './types';

const isSame = (a: VideoSource, b: VideoSource) =>
  a.uri === b.uri && a.localURL === b.localURL && a.assetId === b.assetId;

/**
 * A key that changes with the film and its place, and with the first new source record after an error: a player that has
 * failed doesn't load the same address again.
 */
export function useFreshKey(source: VideoSource) {
  const [state, setState] = useState({ source, hasFailed: false, key: 0 });
  // Android mounts no new element until the app is back: the old one would go on in its small window, unheard.
  const isLeft = useIsAppLeft();
  if (state.source !== source && !isLeft) {
    const isFresh = state.hasFailed || !isSame(state.source, source);
    setState({ source, hasFailed: state.hasFailed && !isFresh, key: state.key + Number(isFresh) });
  }
  return { key: state.key, noteFailure: () => setState((held) => ({ ...held, hasFailed: true })) };
}
