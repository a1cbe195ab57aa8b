import { createAction } from '@/core/store/createAction';

export const RequestStatuses = {
  IDLE: 'idle',
  PENDING: 'pending',
  RESOLVED: 'resolved',
  REJECTED: 'rejected',
} as const;
export type RequestStatuses = (typeof RequestStatuses)[keyof typeof RequestStatuses];

/** One entry of the request-status list: what became of the last request of this type for this id. */
export interface RequestAction {
  action: string;
  status: RequestStatuses;
  id?: string;
  error?: unknown;
}

export function createAsyncActionStrings(base: string) {
  return [`${base}_REQUEST`, `${base}_SUCCESS`, `${base}_FAILURE`] as const;
}

export function createAsyncAction<Request = void, Success = void>(base: string) {
  const [request, success, failure] = createAsyncActionStrings(base);
  return {
    request: createAction<Request>(request),
    success: createAction<Success>(success),
    failure: createAction<unknown>(failure),
  };
}
