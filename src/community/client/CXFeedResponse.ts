import { saysNo } from '@/common/httpStatus';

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

const statusOf = (outcome: object | NotDone) => (outcome as { status?: number } | null | undefined)?.status;

/** Whether the service answered that there is no such thing (any more). */
export const isGone = (outcome: NotDone) => statusOf(outcome) === 404;

/** Of a sign-in without a name: the service knows nobody by this id yet. */
export const isNameMissing = (outcome: object | NotDone) => statusOf(outcome) === 400;

export const isRefusal = (outcome: object | NotDone) => saysNo(statusOf(outcome));

/** After no answer or an answer of 500 and above a toggle may have arrived all the same. */
export const mayHaveArrived = (outcome: NotDone) => !!outcome && (statusOf(outcome) ?? 500) >= 500;
