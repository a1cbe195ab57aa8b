import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { selectChromecastItem } from '@/casting/castingReducer';
import { fetchAsset } from '@/catalogue/assets/actions';
import { useAsset } from '@/catalogue/assets/useAsset';
import { selectIsOnline } from '@/core/settings/selectors';
import { selectIsError } from '@/core/store/appSelectors';

/** The records of what the television plays; without an asset as long as it loads. */
export function useChromecastAsset() {
  const item = useSelector(selectChromecastItem);
  const { asset } = useAsset(item?.assetId);
  useReloadOnline(item?.assetId);
  return {
    chromecastActiveAsset: asset,
    chromecastActiveContent: asset?.contents?.find(({ sourceUuid }) => sourceUuid === item?.contentId),
    chromecastActivePlayback: item?.assetPlayback,
  };
}

export type ChromecastAsset = ReturnType<typeof useChromecastAsset>;

/** The television may have gone on to the next episode while this device had no connection. */
function useReloadOnline(assetId: string | undefined) {
  const { dispatch, getState } = useStore<Parameters<typeof selectIsError>[0]>();
  const isOnline = useSelector(selectIsOnline);
  useEffect(() => {
    const hasFailed = !!assetId && selectIsError(getState(), fetchAsset.request.type, assetId);
    if (isOnline && hasFailed) dispatch(fetchAsset.request(assetId));
  }, [isOnline, assetId, dispatch, getState]);
}
