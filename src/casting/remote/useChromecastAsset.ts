import { useSelector } from 'react-redux';
import { selectChromecastItem } from '@/casting/castingReducer';
import { fetchAsset } from '@/catalogue/assets/actions';
import { useAsset } from '@/catalogue/assets/useAsset';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';

/** The records of what the television plays; without an asset as long as it loads. */
export function useChromecastAsset() {
  const item = useSelector(selectChromecastItem);
  const { asset } = useAsset(item?.assetId);
  // The television may have gone on to the next episode while this device had no connection.
  useReloadAfterFailure(fetchAsset.request(item?.assetId ?? ''), item?.assetId);
  return {
    chromecastActiveAsset: asset,
    chromecastActiveContent: asset?.contents?.find(({ sourceUuid }) => sourceUuid === item?.contentId),
    chromecastActivePlayback: item?.assetPlayback,
  };
}

export type ChromecastAsset = ReturnType<typeof useChromecastAsset>;
