import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/** Aborted when the page or form is left: what is answered later signs nobody in, and leads nowhere. */
export function usePageSignal() {
  const signal = useRef(new AbortController().signal);
  useFocusEffect(
    useCallback(() => {
      const controller = new AbortController();
      signal.current = controller.signal;
      return () => controller.abort();
    }, []),
  );
  return signal;
}
