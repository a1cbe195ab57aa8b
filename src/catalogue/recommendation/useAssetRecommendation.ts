/*
 * Loads the recommendations for one asset and reports failures as warnings. The hook gives
 * useFetchActionObj a loader bound to the asset id and renames what comes back.
 */
import { useCallback, useMemo } from 'react';
import { assetsShape } from '@/catalogue/assets/assetShape';
import type { Asset } from '@/common/asset';
import { record } from '@/common/shapes';
import { useFetchActionObj } from '@/common/useFetchAction';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { captureError, Severity } from '@/core/errors/captureError';

const answerShape = record<{ assets?: Asset[] }>({ assets: assetsShape });

async function getAssetRecommendation(assetId: string) {
  // Encoding keeps the id a single path segment: 'a/b' becomes 'a%2Fb'.
  return recordOf(await api().get(`/asset/${encodeURIComponent(assetId)}/recommendation`), answerShape);
}

export function useAssetRecommendation(assetId: string) {
  // Stays the same function between renders and changes only with the asset id.
  const load = useCallback(() => getAssetRecommendation(assetId), [assetId]);
  // One object across renders. `report` is a hoisted function, so it can be used above its
  // declaration.
  const callbacks = useMemo(() => ({ onError: report }), []);
  const { data, isLoading, error } = useFetchActionObj(load, callbacks);
  return { recommendationData: data, isFetchingRecommendation: isLoading, recommendationDataError: error };
}

function report(error: unknown) {
  captureError(error, 'Recommendation/getAssetRecommendation', Severity.Warning);
}
