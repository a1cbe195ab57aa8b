import { useEffect, useState } from 'react';
import { useAsset } from '@/catalogue/assets/useAsset';
import { type Asset, AssetType } from '@/common/asset';
import { followRun } from '@/common/run';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { getAssetWatch } from './playbackRequests';

export function useNextEpisode(asset: Asset | undefined) {
  const [found, setFound] = useState<{ after: Asset; id?: string }>();

  useEffect(() => {
    if (asset?.type !== AssetType.EPISODE) return;
    return followRun(
      getAssetWatch(asset.id),
      (answer) => setFound({ after: asset, id: answer?.nextAsset?.uuid }),
      (error) =>
        captureError(error, 'videoPlayer/getNextEpisode', Severity.Error, {
          tags: { assetId: asset.id, assetName: asset.name, code: ErrorCode.A_NEXT_EPISODE_FETCH },
        }),
    );
  }, [asset]);

  const { asset: nextEpisode, isLoading } = useAsset(found?.after === asset ? found?.id : undefined);
  return { nextEpisode, isLoadingNextEpisodeDetails: isLoading };
}
