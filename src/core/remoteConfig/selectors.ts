/*
 * Names the known configuration keys and reads their values from the state. The values are
 * objects, read through methods such as asBoolean, not plain flags.
 */
import type { RemoteConfigState } from './reducer';

export const RemoteConfigKey = {
  MIN_APP_VERSION: 'MIN_APP_VERSION',
  VIDEO_PLAYER_SCREEN_FIT: 'VIDEO_PLAYER_SCREEN_FIT',
  ASSET_RECOMMENDATION_ENABLED: 'ASSET_RECOMMENDATION_ENABLED',
  ENABLE_SIGN_OUT_ALL_DEVICES: 'ENABLE_SIGN_OUT_ALL_DEVICES',
  FIREBASE_AUTH_FALLBACK_ENABLED: 'FIREBASE_AUTH_FALLBACK_ENABLED',
} as const;
/**
 * The type shares the constant's name and is the union of its values, so a misspelt key fails to
 * compile.
 */
export type RemoteConfigKey = (typeof RemoteConfigKey)[keyof typeof RemoteConfigKey];

interface WithRemoteConfig {
  remoteConfig?: RemoteConfigState;
}

/**
 * Undefined both when the state has no such slice and when nothing has loaded yet.
 */
export const selectRemoteConfig = ({ remoteConfig }: WithRemoteConfig) => remoteConfig?.remoteConfig;

/** Nothing before the first successful load: a flag then counts as false. */
export const selectRemoteConfigByKey = (key: RemoteConfigKey) => (state: WithRemoteConfig) =>
  selectRemoteConfig(state)?.[key];
