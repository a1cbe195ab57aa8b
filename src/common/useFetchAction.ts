/*
 * Runs a loader and mirrors its course as data, loading flag and error. The mount effect and
 * refresh start the same kind of run, whose outcome reaches the state first and the caller's
 * callback second. Each of the two holds its own cancel function, so a refresh doesn't end the
 * effect's run.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { type ActionCallbacks, followRun } from './run';

interface FetchState<Result> {
  data?: Result;
  isLoading: boolean;
  error?: unknown;
}

export interface FetchActionResult<Result> extends FetchState<Result> {
  refresh: () => void;
}

/** Runs the loader on mount and whenever it or a callback changes: keep all three stable between renders. */
export function useFetchActionObj<Result>(
  loader: () => Promise<Result>,
  { onDone, onError }: ActionCallbacks<Result> = {},
): FetchActionResult<Result> {
  const [state, setState] = useState<FetchState<Result>>({ isLoading: false });
  const cancelRefresh = useRef<() => void>(undefined);

  const run = useCallback(() => {
    const work = loader();
    // Old data stays visible while loading, whereas an old error is dropped.
    setState(({ data }) => ({ data, isLoading: true }));
    return followRun(
      work,
      (data) => {
        setState({ data, isLoading: false });
        onDone?.(data);
      },
      (error) => {
        setState({ error, isLoading: false });
        onError?.(error);
      },
    );
  }, [loader, onDone, onError]);

  const refresh = useCallback(() => {
    cancelRefresh.current?.();
    cancelRefresh.current = run();
  }, [run]);

  // The cancel function that run returns becomes the effect's cleanup, so a new loader, a new
  // callback or the unmount silences the run.
  useEffect(() => run(), [run]);
  // The ref is read at the unmount, not at the mount, and so yields the newest refresh.
  useEffect(() => () => cancelRefresh.current?.(), []);

  return { ...state, refresh };
}

/**
 * The same state as a tuple, for callers that name the parts themselves; the order is part of the
 * contract.
 */
export function useFetchAction<Result>(loader: () => Promise<Result>, callbacks?: ActionCallbacks<Result>) {
  const { data, isLoading, error, refresh } = useFetchActionObj(loader, callbacks);
  return [data, isLoading, error, refresh] as const;
}
