import { useSyncExternalStore } from 'react';
import type { ChromecastItem } from '@/casting/castingReducer';
import { cast, IdleReason, MediaPlayerState, type MediaStatus } from '@/platform/cast';

/** Renders again when the selected value changes, not with each report. */
export function useMediaStatus<Selected>(select: (status: MediaStatus | undefined) => Selected): Selected {
  const read = () => select(cast.mediaStatus.current());
  return useSyncExternalStore(cast.mediaStatus.subscribe, read, read);
}

/** What the television plays, as it was sent there; nothing when that was another app. */
export function getPlayingItem(status = cast.mediaStatus.current()): ChromecastItem | undefined {
  const { customData } = status?.queueItems.find(({ itemId }) => itemId === status.currentItemId) ?? {};
  const { assetId, contentId, assetPlayback } = (customData ?? {}) as Partial<ChromecastItem>;
  const isComplete = typeof assetId === 'string' && typeof contentId === 'string' && !!assetPlayback?.url;
  return isComplete ? (customData as ChromecastItem) : undefined;
}

/** Whether the title is over and nothing takes its place. Of each title in the queue an end is reported. */
export function hasEnded({ playerState, idleReason, queueItems, currentItemId }: MediaStatus) {
  if (playerState !== MediaPlayerState.IDLE || !idleReason) return false;
  const index = queueItems.findIndex(({ itemId }) => itemId === currentItemId);
  return idleReason !== IdleReason.INTERRUPTED && index === queueItems.length - 1;
}
