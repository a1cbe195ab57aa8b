/*
 * Turns the asset id of the current route into the page that suits the asset's type. The id goes
 * to useFreshAsset, and its answer leads to an error page with a retry, a loader or a details
 * page. An asset of a type without a page of its own is swapped for its root: the same component
 * renders once more with the root's id.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { fetchAsset } from '@/catalogue/assets/actions';
import { useFreshAsset } from '@/catalogue/assets/useFreshAsset';
import { Show } from '@/catalogue/show/Show';
import { AssetType } from '@/common/asset';
import { useScreenTitle } from '@/core/navigation/useScreenTitle';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { PageBackButton } from '@/ui/frames/PageBackButton';
import { SpokenText } from '@/ui/theme/SpokenText';
import { LiveDetails } from './LiveDetails';
import { Movie } from './Movie';

export function AssetView() {
  const { params } = useRoute<RouteProp<{ ASSET: { assetId: string } }>>();
  return <AssetDetailsById assetId={params.assetId} />;
}

interface AssetDetailsByIdProps {
  assetId: string;
  /** Of the episode or season that was opened. */
  isRoot?: boolean;
}

function AssetDetailsById({ assetId, isRoot }: AssetDetailsByIdProps) {
  const dispatch = useDispatch();
  const { asset, error } = useFreshAsset(assetId);
  useScreenTitle(asset?.name);

  // Comes before the check for the asset, so an error wins even if a record is held. The retry
  // needs nothing but the id.
  if (error) return <AssetNotAvailable onRetry={() => dispatch(fetchAsset.request(assetId))} />;
  if (!asset) {
    return (
      <View style={{ flex: 1 }}>
        <PageBackButton />
        <ScreenLoader fullScreen loaderSize="large" />
      </View>
    );
  }
  switch (asset.type) {
    case AssetType.MOVIE:
      // The key mounts a new page when the id changes, so local state doesn't pass from one title
      // to the next.
      return <Movie key={asset.id} asset={asset} />;
    case AssetType.SHOW:
      return <Show key={asset.id} asset={asset} />;
    case AssetType.LIVE_CHANNEL:
    case AssetType.LIVE_EVENT:
      return <LiveDetails key={asset.id} asset={asset} />;
    default:
      // One step up at most: isRoot is set on the second pass, so a root of an unlisted type ends
      // at the message instead of going round for ever.
      return asset.rootId && !isRoot ? (
        <AssetDetailsById assetId={asset.rootId} isRoot />
      ) : (
        <AssetNotAvailable />
      );
  }
}

const looks = {
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 28 },
  text: { width: '80%', maxWidth: 420, fontSize: 16, lineHeight: 24, textAlign: 'center' },
} as const;

/**
 * Serves two cases: a failed request, which can be tried again, and a loaded record for which
 * there is no page, where no button appears.
 */
function AssetNotAvailable({ onRetry }: { onRetry?: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={looks.page}>
      <PageBackButton />
      <SpokenText style={looks.text}>{t('errors.assetNotAvailable')}</SpokenText>
      {onRetry && <RetryButton onRetry={onRetry} />}
    </View>
  );
}
