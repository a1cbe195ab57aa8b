/*
 * Gives a component the state of one asset's download and a way to stop it. The data comes from
 * the suitable downloads, so an item above the profile's age limit reads as not there, and the
 * started flag holds only while the start request is loading.
 */
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { showAlert } from '@/core/errors/showAlert';
import { selectAction } from '@/core/store/appSelectors';
import { RequestStatuses } from '@/core/store/asyncAction';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { startDownloadAsset, stopDownloadingAsset } from './actions';
import { selectSuitableDownloads } from './selectors';

type Downloads = Parameters<typeof selectSuitableDownloads>[0];
type Requests = Parameters<typeof selectAction>[0];

/** Where the download of an asset stands. */
export function useDownloadModule({ assetId }: { assetId: string }) {
  return {
    stopDownloading: useStopDownloading(assetId),
    startDownloadPendingActions: useSelector(countPendingStarts),
    downloadAssetData: useSelector((state: Downloads) =>
      selectSuitableDownloads(state)?.find(({ id }) => id === assetId),
    ),
    isDownloadAssetStarted: useRequestStatus(startDownloadAsset.request, assetId).isLoading,
  };
}

/** Asks before it stops anything. */
export function useStopDownloading(assetId: string) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return useCallback(
    () =>
      showAlert({
        title: `${t('common.wait')}!`,
        message: t('asset.download.stopDownloadMessage'),
        buttons: [
          {
            text: t('common.yes'),
            style: 'destructive',
            // Nothing is dispatched before this button is pressed; the other one has no handler.
            onPress: () => dispatch(stopDownloadingAsset.request(assetId)),
          },
          { text: t('common.no') },
        ],
      }),
    [t, dispatch, assetId],
  );
}

/**
 * Starts under way have no queue number in the list yet. prepareAndLoad adds such a count to the
 * last number: with 2 pending and 3 as the last, the new film gets 6. Being a plain number, it
 * causes a render only when it changes.
 */
function countPendingStarts(state: Requests) {
  const starts = selectAction(state, startDownloadAsset.request.type);
  return starts.filter(({ status }) => status === RequestStatuses.PENDING).length;
}
