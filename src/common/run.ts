export interface ActionCallbacks<Result> {
  onDone?: (result: Result) => void;
  onError?: (error: unknown) => void;
}

/**
 * Follows work that is under way. The returned function makes its outcome, good or bad, count for nothing;
 * the work itself goes on. A failing `onDone` counts as a failure of the work.
 */
export function followRun<Result>(
  work: Promise<Result>,
  onDone: (result: Result) => void,
  onError: (error: unknown) => void,
) {
  let isCancelled = false;
  work
    .then((result) => {
      if (!isCancelled) onDone(result);
    })
    .catch((error) => {
      if (!isCancelled) onError(error);
    });
  return () => {
    isCancelled = true;
  };
}
