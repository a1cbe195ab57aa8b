import { STREAM_CONCURRENCY_ERROR_CODE } from '@/common/account';
import type { HttpError } from '@/core/api/http';
import { showAlert } from '@/core/errors/showAlert';
import { i18n } from '@/core/translation/i18n';

/** Tells the viewer that a download can't begin or go on. */
export function showDownloadFailure(assetName: string, error: unknown) {
  const { message, response } = error as Partial<HttpError>;
  const code = response?.data?.code;
  showAlert({
    title: 'Download failed',
    message:
      code === STREAM_CONCURRENCY_ERROR_CODE
        ? i18n.t('errors.downloadStreamConcurrencyError')
        : i18n.t('errors.downloadDefaultError', { assetName }),
    buttons: [{ text: 'Ok' }],
  });
  // The whole error would hold the viewer's token.
  console.log('Download error', message, response?.status, code);
}
