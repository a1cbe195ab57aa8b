/*
 * Defines the action that loads the remote configuration: its request carries nothing, its success
 * the values.
 */
import { createAsyncAction } from '@/core/store/asyncAction';
import type { RemoteConfigValues } from '@/platform/remoteConfig/types';

export const RemoteConfigActionType = {
  FETCH_REMOTE_CONFIG: 'FETCH_REMOTE_CONFIG',
} as const;

/**
 * The watcher runs under this id, and the error of a failed load is looked up by it.
 */
export const fetchRemoteConfigId = 'fetchRemoteConfigId';

export const fetchRemoteConfig = createAsyncAction<void, RemoteConfigValues>(
  RemoteConfigActionType.FETCH_REMOTE_CONFIG,
);
