/*
 * Puts the app's reducers and sagas together into one store. An action goes through the reducers
 * first and then reaches the watchers, whose own actions take the same way. createStore starts the
 * watchers through rootSaga and hands the finished store to storeHolder, and the state's type is
 * derived from the result.
 */
import { combineReducers } from 'redux';
import { spawn } from 'redux-saga/effects';
import { castingReducer } from '@/casting/castingReducer';
import { assetsReducer } from '@/catalogue/assets/reducer';
import { assetsSaga } from '@/catalogue/assets/watcher';
import { collectionsReducer } from '@/catalogue/collections/reducer';
import { collectionsSaga } from '@/catalogue/collections/watcher';
import { continueWatchingReducer } from '@/catalogue/continueWatching/reducer';
import { continueWatchingSaga } from '@/catalogue/continueWatching/watcher';
import { moodsAndGenresReducer } from '@/catalogue/moodsAndGenres/reducer';
import { moodsAndGenresSaga } from '@/catalogue/moodsAndGenres/watcher';
import { pagesReducer } from '@/catalogue/pages/reducer';
import { pagesSaga } from '@/catalogue/pages/watcher';
import { thumbRatingReducer } from '@/catalogue/ratings/reducer';
import { thumbRatingSaga } from '@/catalogue/ratings/watcher';
import { watchlistReducer } from '@/catalogue/watchlist/reducer';
import { watchlistSaga } from '@/catalogue/watchlist/watcher';
import { communitySaga } from '@/community/watcher';
import { registrationReducer } from '@/core/registration/reducer';
import { remoteConfigReducer } from '@/core/remoteConfig/reducer';
import { remoteConfigSaga } from '@/core/remoteConfig/watcher';
import { settingsReducer } from '@/core/settings/reducer';
import { settingsSaga } from '@/core/settings/watcher';
import { appReducer } from '@/core/store/appReducer';
import { createSagaStore } from '@/core/store/createSagaStore';
import { storeHolder } from '@/core/store/storeHolder';
import { userReducer } from '@/core/user/reducer';
import { downloadReducer } from '@/downloads/downloadReducer';
import { downloadsSaga } from '@/downloads/watcher';
import { paymentReducer } from '@/payment/confirmation/paymentReducer';
import { userSaga } from './session/userWatcher';

/**
 * The keys are the names under which selectors find their part of the state, as in state.user or
 * state.app.requestActions. Renaming one breaks its readers.
 */
export function createRootReducer() {
  return combineReducers({
    app: appReducer,
    assets: assetsReducer,
    continueWatching: continueWatchingReducer,
    collections: collectionsReducer,
    pages: pagesReducer,
    registration: registrationReducer,
    payment: paymentReducer,
    user: userReducer,
    watchlist: watchlistReducer,
    download: downloadReducer,
    settings: settingsReducer,
    thumbRating: thumbRatingReducer,
    moodsAndGenres: moodsAndGenresReducer,
    casting: castingReducer,
    remoteConfig: remoteConfigReducer,
  });
}

/**
 * Started in this order. A saga that is left out here isn't run by rootSaga, and its requests stay
 * without an answer.
 */
const watchers = [
  communitySaga,
  downloadsSaga,
  assetsSaga,
  watchlistSaga,
  collectionsSaga,
  settingsSaga,
  pagesSaga,
  userSaga,
  continueWatchingSaga,
  thumbRatingSaga,
  moodsAndGenresSaga,
  remoteConfigSaga,
];

/** Each watcher stands alone: one that fails takes no other with it. */
export function* rootSaga() {
  // spawn doesn't wait for the watcher to end, so the loop reaches the last one at once. With
  // fork, an error in one would end rootSaga and cancel the others.
  for (const watcher of watchers) yield spawn(watcher);
}

/**
 * Each call makes a new store with watchers of its own, which lets a test begin with a fresh
 * state.
 */
export function createStore() {
  const store = createSagaStore(createRootReducer(), [rootSaga]);
  storeHolder.set(store);
  return store;
}

type AppStore = ReturnType<typeof createStore>;
/**
 * Follows createRootReducer by inference: a reducer added there appears here without a second
 * list.
 */
export type AppState = ReturnType<AppStore['getState']>;
