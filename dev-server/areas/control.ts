import { refuse } from '../refuse.ts';
import type { Failure, Routes } from '../types.ts';

function isFailure(body: unknown): body is Failure {
  return typeof body === 'object' && body !== null && 'call' in body && typeof body.call === 'string';
}

/** For tests that can't reach the backend's own functions because it runs in another process. */
export const publicRoutes: Routes = {
  'POST /dev/reset': (_, { reset }) => {
    reset();
    return { status: 204 };
  },
  'POST /dev/failures': ({ body }, { state }) => {
    if (!isFailure(body)) return refuse(400, 'failure_without_call');
    state.failures.push(body);
    return { status: 204 };
  },
  'DELETE /dev/failures': (_, { state }) => {
    state.failures = [];
    return { status: 204 };
  },
  'GET /dev/received': (_, { state }) => ({ body: state.received }),
};
