import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';
import { fetchAsset, fetchListedAssets } from './actions';
import { selectAsset, selectIsAssetOutdated } from './selectors';

/** The held record of an asset, asked for when it is missing or has grown old. */
export function useAsset(assetId: string | undefined) {
  const dispatch = useDispatch();
  const asset = useSelector(selectAsset(assetId));
  const isOutdated = useSelector(selectIsAssetOutdated(assetId));
  const { isLoading, isError: error } = useRequestStatus(fetchAsset.request, assetId);
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);

  // An answer that was under way for another viewer is dropped, so a new viewer asks again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: viewer
  useEffect(() => {
    if (!asset && assetId && isViewerKnown) dispatch(fetchAsset.request(assetId));
  }, [asset, assetId, isViewerKnown, viewer, dispatch]);

  useEffect(() => {
    if (isOutdated && assetId) dispatch(fetchListedAssets([assetId]));
  }, [isOutdated, assetId, dispatch]);

  // Asked for again, a held one hides nothing.
  return { asset, isLoading: isLoading && !asset, error: error && !asset };
}
