interface CXFeedSuccess<Data> {
  success: true;
  data: Data;
  errorMessage?: string;
}

export interface CXFeedFailure {
  success: false;
  data: null;
  errorMessage: string;
  /** Absent when no answer came. */
  status?: number;
}

/** What each operation of the client resolves to; none of them rejects. */
export type CXFeedResponse<Data = unknown> = CXFeedSuccess<Data> | CXFeedFailure;

/** Nothing means that the call wasn't made: the device is offline, or its member has gone. */
export type NotDone = CXFeedFailure | Error | null | undefined;

/** The one question to ask of a dispatched call and of a call made straight on the client. */
export function hasFailed(outcome: unknown): outcome is NotDone {
  if (!outcome || outcome instanceof Error) return true;
  return (outcome as Partial<CXFeedFailure>).success === false;
}

/** Whether the service answered that there is no such thing (any more). */
export const isGone = (outcome: NotDone) => !!outcome && 'status' in outcome && outcome.status === 404;

/** After no answer or an answer of 500 and above a toggle may have arrived all the same. */
export function mayHaveArrived(outcome: NotDone) {
  if (!outcome) return false;
  return !('status' in outcome) || outcome.status === undefined || outcome.status >= 500;
}
