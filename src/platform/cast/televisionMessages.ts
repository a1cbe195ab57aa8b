import type { CastDevice, MediaLoadRequest, MediaStatus, QueueInsertRequest } from './types';

/** In a browser another window is the television, and both talk over a BroadcastChannel. */
export const TELEVISION_CHANNEL = 'televisions';

/** A television holds this lock for as long as it lives, so nobody has to count the reports that are missing. */
export const televisionLock = (deviceId: string) => `television/${deviceId}`;

/** What each command takes. */
export interface TelevisionCommands {
  loadMedia: MediaLoadRequest;
  insertQueueItem: QueueInsertRequest;
  seek: number;
  play: undefined;
  pause: undefined;
  setVolume: number;
  setActiveTracks: readonly number[];
}

type Command = {
  [Name in keyof TelevisionCommands]: { name: Name; value: TelevisionCommands[Name] };
}[keyof TelevisionCommands];

export interface TelevisionSession {
  id: string;
  /** The page that began it. */
  phoneId: string;
}

export type ToTelevision =
  | { type: 'find' }
  | { type: 'start'; deviceId: string; phoneId: string }
  | { type: 'end'; sessionId: string }
  | ({ type: 'command'; sessionId: string; commandId: number } & Command);

export type FromTelevision =
  | { type: 'here'; device: CastDevice; session?: TelevisionSession }
  | { type: 'gone'; deviceId: string }
  | { type: 'status'; sessionId: string; status?: MediaStatus }
  | { type: 'position'; sessionId: string; seconds?: number }
  | { type: 'answer'; sessionId: string; commandId: number; error?: string };
