import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { airplay } from '@/platform/airplay';
import { setAirplayConnected } from './castingReducer';

/** Runs for as long as the app: the system connects and disconnects by itself. */
export function useAirplayObserver() {
  const dispatch = useDispatch();
  useEffect(() => {
    const report = () => dispatch(setAirplayConnected(airplay.isConnected.current()));
    report();
    return airplay.isConnected.subscribe(report);
  }, [dispatch]);
}
