import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { network } from '@/platform/network';
import type { Connected } from '@/platform/network/types';
import { fetchAppSettings, setAppOnline } from './actions';
import { selectIsOnline } from './selectors';

export function useNetworkConnection() {
  const { dispatch, getState } = useStore<Parameters<typeof selectIsOnline>[0]>();
  useEffect(() => {
    let wasConnected: Connected = null;
    return network.subscribe((connected) => {
      if (connected === null) return;
      // Asked for first: with the connection back, a failure from before would count as one of the backend.
      if (connected && !selectIsOnline(getState())) dispatch(fetchAppSettings.request());
      // Phones report other changes too, and over a dead line the app is offline all the same.
      if (connected !== wasConnected) dispatch(setAppOnline(connected));
      wasConnected = connected;
    });
  }, [dispatch, getState]);
}
