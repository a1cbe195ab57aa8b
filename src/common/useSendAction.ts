/*
 * Sends an action on request and keeps its progress as React state. Each send stores the function
 * that cancels its run; the next send or the unmount calls it, so that a superseded run no longer
 * writes the state. The tuple hook wraps the object one and gives the same values by position.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ActionCallbacks, followRun } from './run';

interface SendState<Result> {
  isLoading: boolean;
  /** Something has been sent; stays true from then on. */
  fired: boolean;
  data?: Result;
  error?: unknown;
}

export interface SendActionResult<Argument, Result> extends SendState<Result> {
  sendAction: (argument: Argument) => void;
}

/** Runs the action when asked to; only the latest call's outcome counts. */
export function useSendActionObj<Result, Argument = void>(
  action: (argument: Argument) => Promise<Result>,
  { onDone, onError }: ActionCallbacks<Result> = {},
): SendActionResult<Argument, Result> {
  const [state, setState] = useState<SendState<Result>>({ isLoading: false, fired: false });
  const cancelRun = useRef<() => void>(undefined);

  const sendAction = useCallback(
    (argument: Argument) => {
      // Replaces the whole state, so the data or error of the call before is gone while this one
      // loads.
      setState({ isLoading: true, fired: true });
      // Has to come before the assignment, which overwrites the only handle on the former run.
      cancelRun.current?.();
      cancelRun.current = followRun(
        action(argument),
        (data) => {
          setState({ data, isLoading: false, fired: true });
          onDone?.(data);
        },
        (error) => {
          setState({ error, isLoading: false, fired: true });
          onError?.(error);
        },
      );
    },
    [action, onDone, onError],
  );

  // The ref is read at the unmount, not at the mount, so the latest run is the one cancelled.
  useEffect(() => () => cancelRun.current?.(), []);

  return { ...state, sendAction };
}

export function useSendAction<Result, Argument = void>(
  action: (argument: Argument) => Promise<Result>,
  callbacks?: ActionCallbacks<Result>,
) {
  const { sendAction, isLoading, fired, data, error } = useSendActionObj(action, callbacks);
  return [sendAction, isLoading, fired, data, error] as const;
}
