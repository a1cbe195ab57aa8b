/*
 * Answers each request for the remote configuration by loading the values and putting them into
 * the success action, from where the reducer stores them.
 */
import { insist } from '@/core/api/insist';
import { call, put } from '@/core/store/effects';
import { latest, watch } from '@/core/store/watch';
import { remoteConfig } from '@/platform/remoteConfig';
import { fetchRemoteConfig, fetchRemoteConfigId } from './actions';

/**
 * Handed over with each load, so a key listed here has a value even if none is published.
 */
const RemoteConfigDefaultValues = {
  MIN_APP_VERSION: '',
  VIDEO_PLAYER_SCREEN_FIT: 'cover',
  ASSET_RECOMMENDATION_ENABLED: true,
  ENABLE_SIGN_OUT_ALL_DEVICES: false,
};

export const remoteConfigSaga = watch(fetchRemoteConfig, {
  take: latest,
  id: fetchRemoteConfigId,
  report: 'saga/fetchRemoteConfig',
  viewer: 'anybody',
  // An error that carries a response is passed on as that response, any other as it is.
  failure: (error) => (error as { response?: object }).response ?? error,
  *run() {
    const values = yield* call(insist, () => remoteConfig.load(RemoteConfigDefaultValues));
    yield* put(fetchRemoteConfig.success(values));
  },
});
