import { useSelector } from 'react-redux';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { selectIsOnline } from './selectors';

/** Whether the viewer has the app in front, and the app a connection. */
export const useIsInTouch = () => [useSelector(selectIsOnline), !useIsAppLeft()].every(Boolean);
