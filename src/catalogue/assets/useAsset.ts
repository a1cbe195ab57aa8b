import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { selectIsError, selectIsLoading } from '@/core/store/appSelectors';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';
import { fetchAsset } from './actions';
import { selectAsset } from './selectors';

const { type } = fetchAsset.request;

/** The held record of an asset, asked for when it is missing. */
export function useAsset(assetId: string | undefined) {
  const dispatch = useDispatch();
  const asset = useSelector(selectAsset(assetId));
  const isLoading = useSelector((state: Parameters<typeof selectIsLoading>[0]) =>
    assetId ? selectIsLoading(state, type, assetId) : false,
  );
  const error = useSelector((state: Parameters<typeof selectIsError>[0]) =>
    assetId ? selectIsError(state, type, assetId) : false,
  );
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);

  // An answer that was under way for another viewer is dropped, so a new viewer asks again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: viewer
  useEffect(() => {
    if (!asset && assetId && isViewerKnown) dispatch(fetchAsset.request(assetId));
  }, [asset, assetId, isViewerKnown, viewer, dispatch]);

  return { asset, isLoading, error };
}
