/*
 * Turns the device's error events into what the viewer sees and what the store does. An event
 * first has to concern a download that is still under way for the current viewer. Depending on its
 * type it then leads to a dialog with a removal, to a new try, or to a silent stop. The hook reads
 * the store directly at the time of the event, so one listener serves without a render for each
 * change.
 */
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { showAlert } from '@/core/errors/showAlert';
import { createDownloadEmitter, DownloadError, type DownloadErrorEvent } from '@/platform/downloads';
import {
  clearDownloadingAssets,
  removeDownloadAsset,
  retryDownloadAsset,
  stopDownloadingAsset,
} from '../actions';
import { selectDownloadingAssets } from '../selectors';

const emitter = createDownloadEmitter();

const showFailure = (title: string, message: string) =>
  showAlert({ title, message, buttons: [{ text: 'OK' }] });

/** Answers what the device tells of downloads that can't go on. */
export function useDownloadErrorEmitter() {
  const { dispatch, getState } = useStore<Parameters<typeof selectDownloadingAssets>[0]>();

  useEffect(() => {
    function onError({ errorType, assetId, assetName, code, message }: DownloadErrorEvent) {
      // Downloads go on when their viewer signs out, and are nobody else's business.
      if (!selectDownloadingAssets(getState()).some(({ id }) => !assetId || id === assetId)) return;
      // This comes before the check for an id, because a lost connection ends all downloads and
      // its event may name none.
      if (errorType === DownloadError.LOST_INTERNET_CONNECTION) {
        showFailure(
          'Download error',
          `All your downloading files have been aborted. \n        Please check your Internet connection and start download again. Error code: ${ErrorCode.D_INTERRUPTED}`,
        );
        dispatch(clearDownloadingAssets.request());
        return;
      }
      if (!assetId) return;
      switch (errorType) {
        case DownloadError.LOW_MEMORY_ERROR:
          showFailure(
            'Cannot download',
            `There is not enough storage space to download ${assetName}. Free up some space and try again.`,
          );
          dispatch(removeDownloadAsset.request(assetId));
          break;
        case DownloadError.NETWORK_ERROR: {
          showFailure(
            'Download failed',
            `There was a problem during downloading ${assetName}. Please try again.`,
          );
          dispatch(removeDownloadAsset.request(assetId));
          // The device's code becomes the error's name, so the captured error carries both code
          // and message.
          const error = Object.assign(new Error(message), { name: code });
          captureError(error, 'downloadModule/ChunkNetworkError', Severity.Error);
          break;
        }
        // The viewer isn't told, as the download only begins again.
        case DownloadError.IOS_RETRY_DOWNLOAD:
          dispatch(retryDownloadAsset.request({ assetId }));
          break;
        case DownloadError.STOPPED:
          dispatch(stopDownloadingAsset.request(assetId));
      }
    }

    const listener = emitter.addListener('downloadError', onError);
    return () => listener.remove();
  }, [dispatch, getState]);
}
