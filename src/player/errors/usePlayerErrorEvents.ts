/*
 * Listens to the player's error events while the component is mounted, captures those it can
 * describe and tracks every one. The state of both stores is read when an event arrives, so the
 * tags tell how things stood at the failure and the subscription needn't be renewed. The player's
 * error state is never set here.
 */
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { selectAirplayConnected } from '@/casting/castingReducer';
import { ContentType } from '@/common/asset';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectIsOnline } from '@/core/settings/selectors';
import { createPlayerErrorEmitter, PLAYER_ERROR_EVENT, type PlayerErrorEvent } from '@/platform/video';
import { playbackService } from '@/platform/video/playbackService';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';
import { videoFailEvent } from './videoFailEvent';

type Store = Parameters<typeof selectIsOnline>[0] & Parameters<typeof selectAirplayConnected>[0];
type Tags = Record<string, unknown>;

const INITIALIZATION_ERROR = 'player_initialization_error';

const emitter = createPlayerErrorEmitter();

function report(
  { error, error_type, error_place, tags, static_info, order_info }: PlayerErrorEvent,
  common: Tags,
) {
  // A failed start is captured even without a text, and its own tags are left out.
  if (error_type === INITIALIZATION_ERROR) {
    captureVideoError(error, '', { error_type, error_place, ...common });
    return;
  }
  const message = playbackService().findErrorText(static_info);
  // An event without a text isn't captured, but the caller still tracks it.
  if (message === undefined) return;
  // The common tags come last and win: an isOnline of "unknown" from the event becomes the store's
  // value.
  captureVideoError(error, message, { ...tags, ...common }, { static_info, order_info });
}

function captureVideoError(name: string, message: string, tags: Tags, extra?: Record<string, unknown>) {
  // Each tag value becomes a string, 1002 turning into "1002" and an undefined one into
  // "undefined"; the extras keep their types.
  const texts = Object.entries(tags).map(([key, value]) => [key, String(value)]);
  const error = Object.assign(new Error(message), { name });
  captureError(error, 'videoPlayerError', Severity.Error, { tags: Object.fromEntries(texts), extra });
}

/** Reports the failures that playback survived. */
export function usePlayerErrorEvents() {
  const { store, trackVideoPlayerEvent } = useVideoPlayerContext();
  const appStore = useStore<Store>();

  useEffect(() => {
    // There may be no emitter; then nothing is subscribed and the cleanup does nothing.
    const subscription = emitter?.addListener(PLAYER_ERROR_EVENT, (event) => {
      const { isPlayingDownloadedFile, content, playbackId } = store.getState();
      report(event, {
        isOnline: selectIsOnline(appStore.getState()),
        isPlayingDownloadedFile,
        isAirplayActive: selectAirplayConnected(appStore.getState()),
        isLive: content?.type === ContentType.LIVE,
        playbackId,
      });
      trackVideoPlayerEvent(videoFailEvent(event));
    });
    return () => subscription?.remove();
  }, [store, appStore, trackVideoPlayerEvent]);
}
