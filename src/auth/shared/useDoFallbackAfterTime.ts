/*
 * Shows messages in turn while something takes long. `callback` starts one timer for each entry of
 * `MESSAGES`, a timer sets the key, and `info` is its translation. `cancel` clears timers and
 * message, also on a registration error and on unmount.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { selectRegistrationError } from '@/core/user/selectors';

/** From which second on which message shows. */
const MESSAGES = [
  { second: 1, key: 'login.fallbackMessage1' },
  { second: 16, key: 'login.fallbackMessage2' },
  { second: 31, key: 'login.fallbackMessage3' },
  { second: 60, key: undefined },
] as const;

/** Tells the viewer why it takes so long, once it does. */
export function useDoFallbackAfterTime() {
  const { t } = useTranslation();
  const hasRegistrationFailed = !!useSelector(selectRegistrationError);
  const [key, setKey] = useState<(typeof MESSAGES)[number]['key']>();
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);

  const cancel = useCallback(() => {
    for (const timer of timers.current) clearTimeout(timer);
    setKey(undefined);
  }, []);

  const callback = useCallback(() => {
    // Timers of a former start would otherwise run on beside the new ones.
    cancel();
    // At 20 seconds the second message shows, set at 16; at 60 the undefined key takes the last
    // one away.
    timers.current = MESSAGES.map((message) => setTimeout(() => setKey(message.key), message.second * 1000));
  }, [cancel]);

  useEffect(() => {
    if (hasRegistrationFailed) cancel();
  }, [hasRegistrationFailed, cancel]);

  useEffect(() => cancel, [cancel]);

  return { callback, info: key && t(key), cancel };
}
