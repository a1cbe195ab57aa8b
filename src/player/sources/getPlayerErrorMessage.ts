/*
 * Turns a player error code into a message in the viewer's language. Codes without a case of their
 * own, unknown ones included, get the general message.
 */
import { ErrorCode } from '@/core/errors/errorCodes';
import { i18n } from '@/core/translation/i18n';

export function getPlayerErrorMessage(errorCode: string): string {
  switch (errorCode) {
    case ErrorCode.P_FORMAT_NOT_SUPPORTED:
      return i18n.t('errors.playerFormatNotSupported');
    case ErrorCode.P_AGE_RESTRICTION:
      return i18n.t('errors.playerAgeRestricted');
    case ErrorCode.P_ACCESS_FORBIDDEN:
      return i18n.t('errors.playerAccessForbidden');
    default:
      return i18n.t('errors.playerDefaultError');
  }
}
