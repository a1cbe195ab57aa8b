import { useSyncExternalStore } from 'react';
import { cast } from '@/platform/cast';
import { seek } from './commands';
import { useTarget } from './useTarget';

/** Where the title is, in seconds, and the way elsewhere. */
export function useTelevisionPosition() {
  const position = useSyncExternalStore(cast.streamPosition.subscribe, cast.streamPosition.current);
  const [currentSecond, moveTo] = useTarget(position ?? 0, seek);
  return { currentSecond, moveTo };
}
