import { useEffect, useRef } from 'react';
import { useEffectEvent } from '@/common/useEffectEvent';
import { useIsInTouch } from '@/core/settings/useIsInTouch';
import { useAppSelector } from '../../store/ContextProvider';
import type { CXStoreState } from '../../store/state';
import type { Taken } from '../../store/taken';
import { useCXFeed } from '../startup/CXFeedContext';

/** Milliseconds. */
const LIFETIME = 60 * 60 * 1000;

/** Who comes back to the community more than an hour after a list has come finds what is new in it. */
export function useLateRefresh(selectTaken: (state: CXStoreState) => Taken, refresh: () => void) {
  const taken = useAppSelector(selectTaken);
  const takenAt = useRef(0);
  useEffect(() => {
    if (taken.asked) takenAt.current = Date.now();
  }, [taken]);

  const isHere = [useCXFeed().isInFront, useIsInTouch()].every(Boolean);
  const comeBack = useEffectEvent(() => {
    if (takenAt.current && Date.now() - takenAt.current > LIFETIME) refresh();
  });
  useEffect(() => {
    if (isHere) comeBack();
  }, [isHere]);
}
