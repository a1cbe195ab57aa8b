import { saysNo } from '@/common/httpStatus';

const REFUSED_ACCOUNT_CODES = ['auth/user-disabled', 'auth/user-token-expired', 'auth/user-not-found'];

/** The backend or the identity provider has said no. */
export function isRefusedForGood(error: unknown) {
  const { response, code = '' } = Object(error) as { response?: { status?: number }; code?: string };
  return saysNo(response?.status) || REFUSED_ACCOUNT_CODES.includes(code);
}

/** What was asked about is refused. An account or a session that has ended (401) says nothing about it. */
export function isRefusedItself(error: unknown) {
  const { response } = Object(error) as { response?: { status?: number } };
  return response?.status !== 401 && saysNo(response?.status);
}
