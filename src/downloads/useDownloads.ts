import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { TrackEvent } from '@/common/analytics';
import { api } from '@/core/api/api';
import { selectIsOnline } from '@/core/settings/selectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useTracker } from '@/core/tracker/useTracker';
import { selectFirebaseUserId, selectUserLoggedIn, selectUserUid } from '@/core/user/selectors';
import { device } from '@/platform/device';
import { fetchDownloadedAssetsList, removeDownloadId } from './actions';
import { useDownloadErrorEmitter } from './events/useDownloadErrorEmitter';
import { useDownloadMetricsEmitter } from './events/useDownloadMetricsEmitter';
import { selectDownloadedAssets, selectDownloadListIds } from './selectors';

/** What downloads need whatever screen is open. */
export function useDownloads() {
  useDownloadedList();
  useDownloadEndEvents();
  useTrackDownloadedAssets();
  useDownloadErrorEmitter();
  useDownloadMetricsEmitter();
}

/**
 * Finds the films of whoever is signed in, also when somebody comes to look at them. Without a connection the backend
 * hasn't told yet who that is.
 */
export function useDownloadedList() {
  const dispatch = useDispatch();
  const isOnline = useSelector(selectIsOnline);
  const userUid = useSelector(selectUserUid);
  const identityUid = useSelector(selectFirebaseUserId);
  const owner = isOnline ? userUid : identityUid;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new connection is a reason to look again
  useEffect(() => {
    if (owner) dispatch(fetchDownloadedAssetsList.request(owner));
  }, [dispatch, owner, isOnline]);
}

/** The event goes out once: it ends the download's id, and waits until it can name the viewer. */
function useDownloadEndEvents() {
  const dispatch = useDispatch();
  const { trackEvent } = useTracker();
  const items = useSelector(selectDownloadedAssets);
  const isViewerKnown = !!useSelector(selectUserUid);

  useEffect(() => {
    if (!isViewerKnown) return;
    for (const { id, downloadId, asset } of items ?? []) {
      if (!downloadId) continue;
      const data = {
        download_id: downloadId,
        asset_id: id,
        asset_name: asset.name,
        video_duration: asset.duration ?? 0,
      };
      trackEvent({ event: TrackEvent.ITEM_DOWNLOAD_END, data });
      dispatch(removeDownloadId(id));
    }
  }, [dispatch, trackEvent, items, isViewerKnown]);
}

/** Tells the backend which titles this device holds, those on their way too. */
function useTrackDownloadedAssets() {
  const assetUuids = useDeepEqualitySelector(selectDownloadListIds);
  const isOnline = useSelector(selectIsOnline);
  const isLoggedIn = useSelector(selectUserLoggedIn);
  const identityUid = useSelector(selectFirebaseUserId);

  useEffect(() => {
    // The next change reports everything again.
    if (assetUuids && isOnline && isLoggedIn && identityUid)
      updateDownloadedAssets(assetUuids).catch(() => {});
  }, [assetUuids, isOnline, isLoggedIn, identityUid]);
}

async function updateDownloadedAssets(assetUuids: string[]) {
  await api().put('/session/offline', { deviceId: await device.uniqueId(), assetUuids });
}
