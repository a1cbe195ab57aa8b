import type { Observed } from '@/common/observed';

export const CastState = {
  NO_DEVICES_AVAILABLE: 'noDevicesAvailable',
  NOT_CONNECTED: 'notConnected',
  CONNECTING: 'connecting',
  CONNECTED: 'connected',
} as const;
export type CastState = (typeof CastState)[keyof typeof CastState];

export const MediaPlayerState = {
  IDLE: 'idle',
  LOADING: 'loading',
  BUFFERING: 'buffering',
  PLAYING: 'playing',
  PAUSED: 'paused',
} as const;
export type MediaPlayerState = (typeof MediaPlayerState)[keyof typeof MediaPlayerState];

/** Why nothing plays. "interrupted": a newer load took the place. */
export const IdleReason = {
  FINISHED: 'finished',
  CANCELLED: 'cancelled',
  INTERRUPTED: 'interrupted',
  ERROR: 'error',
} as const;
export type IdleReason = (typeof IdleReason)[keyof typeof IdleReason];

export interface CastDevice {
  deviceId: string;
  /** Empty when the device has no name. */
  friendlyName: string;
  ipAddress: string;
}

export interface CastSession {
  id: string;
  device: CastDevice;
}

/**
 * "resumed": the app was started anew or had lost the television, which went on meanwhile. "ended" is told of the
 * current session alone.
 */
export type SessionEvent =
  | { type: 'started' | 'resumed'; session: CastSession }
  | { type: 'startFailed' }
  | { type: 'ended'; sessionId: string };

export interface CastTrack {
  id: number;
  type: 'audio' | 'text' | 'video';
  name?: string;
  language?: string;
}

export interface CastQueueItem {
  itemId: number;
  /** The request's own, as it was sent. */
  customData?: unknown;
}

export interface MediaStatus {
  playerState?: MediaPlayerState;
  /** Only while the player is idle. */
  idleReason?: IdleReason;
  queueItems: CastQueueItem[];
  currentItemId?: number;
  mediaInfo?: {
    /** Seconds; 0 or absent for a live stream, and until it is known. */
    streamDuration?: number;
    mediaTracks?: CastTrack[];
  };
  /** 0 to 1. */
  volume: number;
  activeTrackIds?: number[];
}

export interface MediaLoadRequest {
  mediaInfo: { contentUrl: string; customData?: object };
  /** Seconds; a live stream has none. */
  startTime?: number;
  /** Comes back in the queue's item. */
  customData?: object;
}

export interface QueueInsertRequest extends MediaLoadRequest {
  autoplay: boolean;
  /** Seconds before the end of the item before. */
  preloadTime: number;
}

/** With what a command is refused. */
export interface CastError extends Error {
  code?: string;
}

/** The message of a load that the television refused. */
export const LOAD_REFUSED = 'Media control channel status code 2100';

export interface Cast {
  /** Absent until the platform has told it. */
  state: Observed<CastState | undefined>;
  devices: Observed<readonly CastDevice[]>;
  /** Absent without a session; stays while the connection to the television is lost for a moment. */
  session: Observed<CastSession | undefined>;
  /** A new record for each report. Absent without a session, and until something was loaded. */
  mediaStatus: Observed<MediaStatus | undefined>;
  /** Seconds, each second while something plays. */
  streamPosition: Observed<number | undefined>;
  /** A page that is a television, for another window; only in browsers, and where one is served. */
  televisionUrl?: string;
  /** Until then a television that plays on from before a restart may not have been found again. */
  isReady: Promise<void>;

  /** A device is found again by its id. "started" or "startFailed" follows, or false: there is no such device. */
  startSession(deviceId: string): Promise<boolean>;
  /** Stops the television too. It is only asked for when this resolves: "ended" follows. */
  endCurrentSession(): Promise<void>;
  subscribeToSessions(listener: (event: SessionEvent) => void): () => void;

  /** These reach the current session, and reject with a `CastError` when they are refused or there is none. */
  loadMedia(request: MediaLoadRequest): Promise<void>;
  /** At the queue's end. */
  insertQueueItem(request: QueueInsertRequest): Promise<void>;
  seek(seconds: number): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  /** 0 to 1. */
  setVolume(volume: number): Promise<void>;
  setActiveTracks(ids: readonly number[]): Promise<void>;
}

/** Finds the devices while it is mounted, beside the cast buttons; it draws nothing. */
export interface DeviceSearchProps {
  /** The viewer looks at the devices: an iPhone begins only now, because it asks for the local network. */
  isChoosing: boolean;
}
