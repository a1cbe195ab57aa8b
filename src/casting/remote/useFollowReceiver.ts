import { useEffect } from 'react';
import { useStore } from 'react-redux';
import {
  resetChromecastItem,
  selectChromecastItem,
  selectStartedBy,
  setChromecastItem,
} from '@/casting/castingReducer';
import { CastState, cast, type MediaStatus } from '@/platform/cast';
import { getPlayingItem, hasEnded } from './mediaStatus';

/** Milliseconds in which a television tells what it plays, also after the connection was lost. */
const PATIENCE = 5000;

/** Keeps the store's title in step with the television, which goes on to the next episode by itself. */
export function useFollowReceiver() {
  const { dispatch, getState } = useStore<Parameters<typeof selectChromecastItem>[0]>();

  useEffect(() => {
    let known: MediaStatus | undefined;
    let patience: ReturnType<typeof setTimeout> | undefined;

    function follow() {
      const status = cast.mediaStatus.current();
      const before = known;
      known = status ?? before;
      clearTimeout(patience);
      const held = selectChromecastItem(getState());
      // A session that somebody else began, or an earlier run of the app: its title isn't followed.
      if (!held) return;
      if (!status) {
        patience = setTimeout(endWithoutStatus, PATIENCE);
        return;
      }
      if (hasEnded(status)) dispatch(resetChromecastItem());
      if (status.currentItemId === before?.currentItemId) return;

      const playing = getPlayingItem(status);
      if (!playing || playing.assetId === held.assetId) return;
      const wasQueued = before?.queueItems.some(({ itemId }) => itemId === status.currentItemId);
      dispatch(setChromecastItem(playing, wasQueued ? selectStartedBy(getState()) : undefined));
    }

    function endWithoutStatus() {
      const isConnected = cast.state.current() === CastState.CONNECTED;
      if (isConnected && !cast.mediaStatus.current()) dispatch(resetChromecastItem());
    }

    follow();
    const subscriptions = [cast.mediaStatus.subscribe(follow), cast.state.subscribe(follow)];
    return () => {
      clearTimeout(patience);
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [dispatch, getState]);
}
