/** Tags of reports; some of them are shown to viewers, who may read them out to the support. */
export const ErrorCode = {
  P_ASSET_PLAYBACK_URLS_FETCH: 'P_ASSET_PLAYBACK_URLS_FETCH',
  P_ASSET_PLAYBACK_URLS_EMPTY: 'P_ASSET_PLAYBACK_URLS_EMPTY',
  P_ASSET_PLAYBACK_TYPE_MISSING: 'P_ASSET_PLAYBACK_TYPE_MISSING',
  P_STREAM_CONCURRENCY_ERROR: 'P_STREAM_CONCURRENCY_ERROR',
  P_ASSET_TOKEN_MISSING: 'P_ASSET_TOKEN_MISSING',
  P_ACCESS_FORBIDDEN: 'P_ACCESS_FORBIDDEN',
  P_AGE_RESTRICTION: 'P_AGE_RESTRICTION',
  P_NATIVE_EXCEPTION: 'P_NATIVE_EXCEPTION',
  P_TRACKING_VIDEO: 'P_TRACKING_VIDEO',
  P_AI_SEARCH_FETCH: 'P_AI_SEARCH_FETCH',
  P_CONNECTION_INTERRUPTED: 'P_CONNECTION_INTERRUPTED',
  P_CHROMECAST_CONNECTION: 'P_CONNECTION_ERROR',
  P_FORMAT_NOT_SUPPORTED: 'P_FORMAT_NOT_SUPPORTED',
  A_NEXT_EPISODE_FETCH: 'A_NEXT_EPISODE_FETCH',
  A_SAGA_ASSET_FETCH: 'A_SAGA_ASSET_FETCH',
  A_JUMBOTRON_ASSET_FETCH: 'A_JUMBOTRON_ASSET_FETCH',
  S_INCORRECT_CARD_VALUES: 'S_INCORRECT_CARD_VALUES',
  D_INTERRUPTED: 'D_INTERRUPTED',
  D_IMAGE_TO_BLOB: 'D_IMAGE_TO_BLOB',
  U_FETCH_FAILED: 'U_FETCH_FAILED',
  U_SEND_RESET_PASSWORD: 'U_SEND_RESET_PASSWORD',
  L_PHONE_SIGN_IN: 'L_PHONE_SIGN_IN',
  L_CONFIRM_OTP: 'L_CONFIRM_OTP',
  G_API_AUTH_FAILED: 'G_API_AUTH_FAILED',
  L_CUSTOM_TOKEN_SIGN_IN_ERROR: 'L_CUSTOM_TOKEN_SIGN_IN_ERROR',
  S_REDEEM_COUPON: 'S_REDEEM_COUPON',
} as const;
/**
 * A union of the values, not of the keys. They differ in one place: 'P_CONNECTION_ERROR' belongs
 * to the type, 'P_CHROMECAST_CONNECTION' does not.
 */
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode];

/**
 * Codes to compare with the code field of a failed sign-in. They are compared whole, so a value
 * must match what is thrown to the letter. getFirebaseOtpErrorMessage handles USER_DISABLED apart,
 * because its text depends on whether the viewer is registering; a code without an entry in its
 * table, such as INTERNAL_ERROR, gives the default text followed by the code.
 */
export const AuthErrorCode = {
  TOO_MANY_OTP_REQUESTS: 'auth/too-many-requests',
  NETWORK_REQUEST_FAILED: 'auth/network-request-failed',
  OTP_SESSION_EXPIRED: 'auth/session-expired',
  /** The same on an iPhone. */
  OTP_CODE_EXPIRED: 'auth/code-expired',
  INTERNAL_ERROR: 'auth/internal-error',
  UNKNOWN_ERROR: 'auth/unknown',
  USER_NOT_FOUND: 'auth/user-not-found',
  INVALID_CODE: 'auth/invalid-verification-code',
  INVALID_CODE_CUSTOM_PROVIDER: 'error/invalid_mtalkz_otp_verification',
  INVALID_PHONE_NUMBER: 'auth/invalid-phone-number',
  USER_DISABLED: 'auth/user-disabled',
} as const;
/**
 * Thrown errors carry plain strings, so this type doesn't vouch for what arrives at run time. Nor
 * does a new code here demand a message: the table in otpErrorMessage is partial, and the compiler
 * won't point out a missing entry.
 */
export type AuthErrorCode = (typeof AuthErrorCode)[keyof typeof AuthErrorCode];

/** Translation keys. */
export const AuthErrorMessage = {
  TOO_MANY_OTP_REQUESTS: 'errors.tooManyRequests',
  NETWORK_REQUEST_FAILED: 'errors.networkError',
  OTP_SESSION_EXPIRED: 'errors.expiredCode',
  BAD_VERIFICATION_CODE: 'errors.invalidCode',
  VERIFICATION_CODE_TOO_SHORT: 'errors.toShortCode',
  UNKNOWN_ERROR: 'errors.unknownError',
  INVALID_PHONE_NUMBER: 'errors.invalidPhone',
  DEFAULT_ERROR: 'errors.somethingWentWrong',
  USER_DISABLED_LOGIN_ERROR: 'errors.userDisabledLogin',
  USER_DISABLED_REGISTER_PHONE_ERROR: 'errors.userDisabledPhone',
  VERIFY_OTP_URL_EMPTY: 'errors.verifyOtpEmpty',
  GENERATE_OTP_URL_EMPTY: 'errors.generateOtpEmpty',
} as const;
/**
 * The keys that the t function of getFirebaseOtpErrorMessage has to accept. Codes can share a key:
 * both expiry codes lead to 'errors.expiredCode'.
 */
export type AuthErrorMessage = (typeof AuthErrorMessage)[keyof typeof AuthErrorMessage];

/** What a viewer reads when nothing more is known of a failure. */
export const UNKNOWN_FAILURE = 'An error occurred while processing the operation. Please try again later.';
