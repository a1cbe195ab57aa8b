import { HttpError } from './http';

const REFUSED_ACCOUNT_CODES = ['auth/user-disabled', 'auth/user-token-expired', 'auth/user-not-found'];

/** They say nothing about what was asked: the line was slow, or there was too much at once. */
const PASSING = [408, 429];

/** The backend or the identity provider has said no; asking again can't help. */
export function isRefusedForGood(error: unknown) {
  if (error instanceof HttpError && error.response) {
    const { status } = error.response;
    return status >= 400 && status < 500 && !PASSING.includes(status);
  }
  return REFUSED_ACCOUNT_CODES.includes((error as { code?: string } | undefined)?.code ?? '');
}
