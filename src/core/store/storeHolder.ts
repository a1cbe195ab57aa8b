import type { Store } from 'redux';

let held: Store | undefined;

/** The running app's store, for code outside the view tree: the REST client, error reports. */
export const storeHolder = {
  set(store: Store) {
    held = store;
  },
  /** Nothing before the store exists. */
  getState<State>(): State | undefined {
    return held?.getState();
  },
  dispatch: ((action) => held?.dispatch(action)) as Store['dispatch'],
};
