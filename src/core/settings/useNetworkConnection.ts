import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { network } from '@/platform/network';
import { fetchAppSettings, setAppOnline } from './actions';
import { selectIsOnline } from './selectors';

export function useNetworkConnection() {
  const { dispatch, getState } = useStore<Parameters<typeof selectIsOnline>[0]>();
  useEffect(
    () =>
      network.subscribe((connected) => {
        if (connected === null) return;
        // Asked for first: with the connection back, a failure from before would count as one of the backend.
        if (connected && !selectIsOnline(getState())) dispatch(fetchAppSettings.request());
        dispatch(setAppOnline(connected));
      }),
    [dispatch, getState],
  );
}
