import { createContext, type ReactNode, useContext, useState } from 'react';
import { createSelectorHook, Provider, type ReactReduxContextValue } from 'react-redux';

import type { CXFeedClient } from '../client/CXFeedClient';
import type { NotDone } from '../client/CXFeedResponse';
import type { CXAction, CXCallAction } from './actions';
import { createFeedStore } from './createFeedStore';
import type { CXStoreState } from './state';
import type { StoredAction } from './storedAction';

/** A plain action is done at once. A call resolves to its answer, or to what `hasFailed` recognises. */
export interface CXDispatch {
  <Payload>(action: CXCallAction<Payload>): Promise<Payload | NotDone>;
  (action: CXAction): void;
}

export interface FeedStore {
  dispatch: CXDispatch;
  getState(): CXStoreState;
  subscribe(onChange: () => void): () => void;
  client: CXFeedClient;
}

const FeedStoreContext = createContext<FeedStore | null>(null);
const ReduxContext = createContext<ReactReduxContextValue<CXStoreState, StoredAction> | null>(null);
const useFeedSelector = createSelectorHook(ReduxContext);

interface ContextProviderProps {
  /** The member's own: another one needs another provider. */
  client: CXFeedClient;
  children: ReactNode;
}

export function ContextProvider({ client, children }: ContextProviderProps) {
  const [store] = useState(() => createFeedStore(client));
  const [value] = useState<FeedStore>(() => ({
    dispatch: store.dispatch as CXDispatch,
    getState: store.getState,
    subscribe: store.subscribe,
    client,
  }));
  return (
    <FeedStoreContext value={value}>
      <Provider store={store} context={ReduxContext}>
        {children}
      </Provider>
    </FeedStoreContext>
  );
}

/** Dispatch, client, and the state as it is now: for handlers that run after a wait. */
export function useFeedStore() {
  const store = useContext(FeedStoreContext);
  if (!store) throw new Error('useCombinedState must be used within a CombinedStateProvider');
  return store;
}

export const useAppDispatch = () => useFeedStore().dispatch;
export const useFeedClient = () => useFeedStore().client;

/** Renders the caller again when the selected value changes. */
export function useAppSelector<Selected>(selector: (state: CXStoreState) => Selected) {
  useFeedStore();
  return useFeedSelector(selector);
}
