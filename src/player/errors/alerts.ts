import { ErrorCode } from '@/core/errors/errorCodes';
import { showAlert } from '@/core/errors/showAlert';
import { i18n } from '@/core/translation/i18n';
import { dialog } from '@/platform/dialog';

export function showNetworkConnectionError() {
  const code = `${i18n.t('errors.errorCode')}: ${ErrorCode.P_CONNECTION_INTERRUPTED}`;
  showAlert({
    title: i18n.t('errors.connectionError'),
    message: `${i18n.t('errors.playerNetworkError')} ${code}`,
    buttons: [{ text: 'OK' }],
  });
}

/** The account plays on too many devices, so its only button leaves the player. Also shown over another alert. */
export function showStreamConcurrencyError(onLeave: () => void) {
  dialog.show({
    title: 'Screen limit reached',
    message:
      'Unfortunately, you have exceeded the number of active sessions available. Upgrade your plan to watch on more devices at the same time!',
    buttons: [{ text: 'ok', onPress: onLeave }],
    cancelable: false,
  });
}
