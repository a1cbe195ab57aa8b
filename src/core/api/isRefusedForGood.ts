import { saysNo } from '@/common/httpStatus';
import { HttpError } from './http';

const REFUSED_ACCOUNT_CODES = ['auth/user-disabled', 'auth/user-token-expired', 'auth/user-not-found'];

/** The backend or the identity provider has said no. */
export function isRefusedForGood(error: unknown) {
  if (error instanceof HttpError) return saysNo(error.response?.status);
  return REFUSED_ACCOUNT_CODES.includes((error as { code?: string } | undefined)?.code ?? '');
}
