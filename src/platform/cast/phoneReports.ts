import type { Device, MediaStatus as NativeStatus } from 'react-native-google-cast';
import {
  type CastDevice,
  type CastError,
  type CastSession,
  type CastTrack,
  LOAD_REFUSED,
  MediaPlayerState,
  type MediaStatus,
} from './types';

/** Both systems fill what they don't know with null or 0. */
export const toDevice = ({ deviceId, friendlyName, ipAddress }: Device): CastDevice => ({
  deviceId,
  friendlyName: friendlyName ?? '',
  ipAddress: ipAddress ?? '',
});

export const toSession = (id: string | undefined, device: Device): CastSession => ({
  id: id ?? '',
  device: toDevice(device),
});

export function toMediaStatus(status: NativeStatus | null): MediaStatus | undefined {
  if (!status) return undefined;
  const { playerState, idleReason, queueItems, currentItemId, mediaInfo, volume, activeTrackIds } = status;
  return {
    // Android has no word for a title that loads.
    playerState: playerState ?? (mediaInfo ? MediaPlayerState.LOADING : undefined),
    idleReason: idleReason ?? undefined,
    queueItems: queueItems.map(({ itemId, customData }) => ({ itemId: itemId ?? 0, customData })),
    currentItemId: currentItemId || undefined,
    mediaInfo: mediaInfo
      ? {
          streamDuration: mediaInfo.streamDuration ?? undefined,
          mediaTracks: mediaInfo.mediaTracks?.map(toTrack),
        }
      : undefined,
    volume,
    activeTrackIds: activeTrackIds ?? undefined,
  };
}

const toTrack = ({ id, type, name, language }: CastTrack): CastTrack => ({
  id,
  type,
  name: name ?? undefined,
  language: language ?? undefined,
});

const ABORTED = 'The request was aborted';

/** Android's words hold for both: an iPhone has its own, in the viewer's language, and puts them into `code`. */
export function toCastError(error: CastError, system: string, isLoad = false): CastError {
  if (system !== 'ios') return error;
  const text = error.code ?? error.message;
  const message = text.startsWith(ABORTED) ? 'CANCELED' : isLoad ? LOAD_REFUSED : text;
  return Object.assign(new Error(message), { code: text });
}
