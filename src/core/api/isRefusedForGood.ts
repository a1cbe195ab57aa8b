import { saysNo } from '@/common/httpStatus';

const REFUSED_ACCOUNT_CODES = ['auth/user-disabled', 'auth/user-token-expired', 'auth/user-not-found'];

const statusOf = (error: unknown): number | undefined => Object(error).response?.status;

/** The backend or the identity provider has said no. */
export const isRefusedForGood = (error: unknown) =>
  saysNo(statusOf(error)) || REFUSED_ACCOUNT_CODES.includes(Object(error).code);

/** What was asked about is refused. An account or a session that has ended (401) says nothing about it. */
export const isRefusedItself = (error: unknown) => statusOf(error) !== 401 && saysNo(statusOf(error));
