/*
 * Asks the backend which episode follows the current one, keeps the id together with the asset it
 * was asked for, and loads that episode's details by id. Errors are reported and leave the kept
 * answer alone, so the condition for asking still holds.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { fetchAsset } from '@/catalogue/assets/actions';
import { useAsset } from '@/catalogue/assets/useAsset';
import { useReloadAfterFailure } from '@/catalogue/useReloadAfterFailure';
import { type Asset, AssetType } from '@/common/asset';
import { useRepeat } from '@/common/useRepeat';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { selectIsOnline } from '@/core/settings/selectors';
import { getAssetWatch } from './playbackRequests';

/** Asked for until it is there: it is needed only at the end. */
export function useNextEpisode(asset: Asset | undefined) {
  const [found, setFound] = useState<{ after: Asset; id?: string }>();
  const isOnline = useSelector(selectIsOnline);

  const ask = async () => {
    if (!asset) return;
    try {
      const answer = await getAssetWatch(asset.id);
      // An answer that names no next episode is stored too, with an undefined id; otherwise the
      // condition for asking would hold on after the last episode.
      setFound({ after: asset, id: answer?.nextAsset?.uuid });
    } catch (error) {
      captureError(error, 'videoPlayer/getNextEpisode', Severity.Error, {
        tags: { assetId: asset.id, assetName: asset.name, code: ErrorCode.A_NEXT_EPISODE_FETCH },
      });
    }
  };
  // Compares the object, not the id, so a renewed record of the same episode is asked about once
  // more.
  useRepeat(ask, isOnline && asset?.type === AssetType.EPISODE && found?.after !== asset && asset.id);

  // While the episode's record is renewed, what was found for the last one stays.
  const nextId = found?.after.id === asset?.id ? found?.id : undefined;
  const { asset: nextEpisode, isLoading } = useAsset(nextId);
  useReloadAfterFailure(fetchAsset.request(nextId ?? ''), nextId);
  return { nextEpisode, isLoadingNextEpisodeDetails: isLoading };
}
