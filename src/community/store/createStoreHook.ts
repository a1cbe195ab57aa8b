import { type FeedStore, useFeedStore } from './ContextProvider';

/** A hook for what is made once for each store: a screen then knows what another one has begun. */
export function createStoreHook<Value>(create: (store: FeedStore) => Value) {
  const made = new WeakMap<FeedStore, Value>();
  return () => {
    const store = useFeedStore();
    if (!made.has(store)) made.set(store, create(store));
    return made.get(store) as Value;
  };
}
