/*
 * Lets another process steer the backend's shared state: reset it, plan failures, read what was
 * received and push messages. The handlers work directly on the state or functions of the context,
 * so a change holds for the requests that follow.
 */
import { refuse } from '../refuse.ts';
import type { Failure, Routes } from '../types.ts';

/**
 * The least that a failure needs is a text in "call"; its other fields are stored unchecked.
 */
function isFailure(body: unknown): body is Failure {
  return typeof body === 'object' && body !== null && 'call' in body && typeof body.call === 'string';
}

/**
 * Gives an empty record for null, texts and numbers, so that callers can destructure without a
 * check.
 */
const recordOf = (value: unknown) =>
  (typeof value === 'object' && value ? value : {}) as Record<string, unknown>;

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

  /** Says how many pages were listening. */
  'POST /dev/push': ({ body }, { push }) => {
    const { token, messageId = crypto.randomUUID(), data, notification } = recordOf(body);
    // Values in the data become texts: a count of 3 is sent as "3".
    const texts = Object.entries(recordOf(data)).map(([name, value]) => [name, String(value)]);
    const message = {
      messageId: String(messageId),
      data: Object.fromEntries(texts),
      notification: notification ? recordOf(notification) : undefined,
    };
    // Without a token, push gets undefined instead of a list, which is not the same as an empty
    // list.
    return { body: { received: push(message, token === undefined ? undefined : [String(token)]) } };
  },
};
