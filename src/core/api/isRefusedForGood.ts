import { HttpError } from './http';

const REFUSED_ACCOUNT_CODES = ['auth/user-disabled', 'auth/user-token-expired', 'auth/user-not-found'];

/** The backend or the identity provider has said no; asking again can't help. */
export function isRefusedForGood(error: unknown) {
  if (error instanceof HttpError && error.response) {
    const { status } = error.response;
    return status >= 400 && status < 500 && status !== 429;
  }
  return REFUSED_ACCOUNT_CODES.includes((error as { code?: string } | undefined)?.code ?? '');
}
