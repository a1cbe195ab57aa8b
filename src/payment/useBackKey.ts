import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { backKey } from '@/platform/backKey';

/** While its screen is in front, the back key does this and nothing else. */
export function useBackKey(onBack: () => void) {
  const isFocused = useIsFocused();
  const newest = useRef(onBack);
  newest.current = onBack;

  useEffect(() => {
    if (!isFocused) return;
    return backKey.subscribe(() => {
      newest.current();
      return true;
    });
  }, [isFocused]);
}
