import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { network } from '@/platform/network';
import { setAppOnline } from './actions';

export function useNetworkConnection() {
  const dispatch = useDispatch();
  useEffect(
    () =>
      network.subscribe((connected) => {
        if (connected !== null) dispatch(setAppOnline(connected));
      }),
    [dispatch],
  );
}
