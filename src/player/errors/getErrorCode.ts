/*
 * Only the exact quality text counts as an unsupported format; anything else, even no error, is a
 * native exception.
 */
import { ErrorCode } from '@/core/errors/errorCodes';
import { QUALITY_NOT_SUPPORTED, type VideoErrorDetails } from '@/platform/video';

export function getErrorCode(error?: VideoErrorDetails) {
  return error?.errorString === QUALITY_NOT_SUPPORTED
    ? ErrorCode.P_FORMAT_NOT_SUPPORTED
    : ErrorCode.P_NATIVE_EXCEPTION;
}
