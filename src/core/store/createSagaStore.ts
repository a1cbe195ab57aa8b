/*
 * Creates a Redux store with the saga middleware and starts the given watchers on it.
 */
import { applyMiddleware, legacy_createStore, type Reducer } from 'redux';
import createSagaMiddleware, { type Saga } from 'redux-saga';

/** A store whose watchers run from the start. */
export function createSagaStore<State, Preloaded = State>(
  reducer: Reducer<State, never, Preloaded> | Reducer<State>,
  watchers: Saga[],
) {
  const sagas = createSagaMiddleware();
  const store = legacy_createStore(reducer as Reducer<State>, applyMiddleware(sagas));
  // The middleware must belong to a store before it can run a saga, so this follows the store's
  // creation.
  for (const watcher of watchers) sagas.run(watcher);
  return store;
}
