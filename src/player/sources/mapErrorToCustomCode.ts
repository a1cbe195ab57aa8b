/*
 * Translates the backend's reason for refusing a stream into one of the app's own error codes.
 * Several reasons that concern the plan, region or account share one code, while age and too many
 * streams keep theirs.
 */
import { STREAM_CONCURRENCY_ERROR_CODE } from '@/common/account';
import { ErrorCode } from '@/core/errors/errorCodes';

const ACCESS_FORBIDDEN_REASON_ERROR_CODES: readonly string[] = [
  'error/validation_error',
  'asset_access_forbidden/asset_not_available_in_user_plan',
  'asset_access_forbidden/asset_not_available_in_user_region',
  'asset_access_forbidden/plan_not_available_in_user_region',
  'asset_access_forbidden/plan_not_available_for_user_platform',
  'asset_access_forbidden/user_access_to_plan_expired',
  'asset_access_forbidden/user_unregistered',
  'asset_access_forbidden/user_has_no_plan',
];

const AGE_RESTRICTION_PLAYER_ERROR_CODE = 'asset_access_forbidden/user_age_restriction_exceeded';

/** What the backend's reason for refusing a stream means to the viewer. */
export function mapErrorToCustomCode(reason?: string): ErrorCode {
  // Reasons are compared whole, so one that merely starts like a listed one isn't matched.
  if (reason && ACCESS_FORBIDDEN_REASON_ERROR_CODES.includes(reason)) return ErrorCode.P_ACCESS_FORBIDDEN;
  if (reason === AGE_RESTRICTION_PLAYER_ERROR_CODE) return ErrorCode.P_AGE_RESTRICTION;
  if (reason === STREAM_CONCURRENCY_ERROR_CODE) return ErrorCode.P_STREAM_CONCURRENCY_ERROR;
  // A missing or unfamiliar reason ends here, so the caller always has a code to show.
  return ErrorCode.P_ASSET_PLAYBACK_URLS_FETCH;
}
