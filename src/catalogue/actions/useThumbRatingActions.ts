/*
 * Gives a component the rating of a title and a way to change it. The rating is read from the
 * store, and an effect requests it when it is missing or outdated. Edits are dispatched too, so
 * their result comes back through the selector, not from the call.
 */
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  editAssetThumbRating,
  fetchAssetThumbRating,
  type ThumbRatingStatus,
} from '@/catalogue/ratings/actions';
import { selectAssetThumbRating, selectIsThumbRatingOutdated } from '@/catalogue/ratings/selectors';
import type { Asset } from '@/common/asset';
import { selectCurrentProfileUuid } from '@/core/user/selectors';

export function useThumbRatingActions(asset: Asset | undefined) {
  const dispatch = useDispatch();
  const assetUuid = asset?.id;
  const profileUuid = useSelector(selectCurrentProfileUuid);
  const assetThumbRatingStatus = useSelector((state: Parameters<typeof selectAssetThumbRating>[0]) =>
    selectAssetThumbRating(state, assetUuid),
  );
  const isOutdated = useSelector((state: Parameters<typeof selectAssetThumbRating>[0]) =>
    selectIsThumbRatingOutdated(state, assetUuid),
  );
  const isWanted = isOutdated || !assetThumbRatingStatus;

  useEffect(() => {
    // Waits until a profile is chosen, and asks again if the profile changes while the rating is
    // still wanted.
    if (isWanted && assetUuid && profileUuid) dispatch(fetchAssetThumbRating.request(assetUuid));
  }, [isWanted, assetUuid, profileUuid, dispatch]);

  const editThumbRating = useCallback(
    (actionType: ThumbRatingStatus) => {
      if (assetUuid) dispatch(editAssetThumbRating.request({ assetUuid, actionType }));
    },
    [dispatch, assetUuid],
  );

  return { assetThumbRatingStatus, editThumbRating };
}
