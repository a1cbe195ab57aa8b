/*
 * Shows the details of a live asset. Its watch action looks up the LIVE content at the moment of
 * the press and hands it to the player together with the asset.
 */
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { AssetDetailsWrapper } from './AssetDetailsWrapper';

export function LiveDetails({ asset }: { asset: Asset }) {
  const moveToPlayer = useMoveToPlayer();
  return (
    <AssetDetailsWrapper
      asset={asset}
      onWatchPress={() => moveToPlayer({ asset, content: getAssetContentWithType(asset, ContentType.LIVE) })}
    />
  );
}
