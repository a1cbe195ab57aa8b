import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { Asset } from '@/common/asset';
import { ASSET_TYPES_ROOT_REDIRECT } from '@/common/constants';
import { CommonScreenNames } from '@/core/navigation/screenNames';

/** Opens the details of an asset, for an episode or a season those of its show; returns to them where they are open. */
export function useMoveToAsset() {
  const navigation = useNavigation();
  return useCallback(
    ({ id, type, rootId }: Asset) => {
      const showId = ASSET_TYPES_ROOT_REDIRECT.includes(type) ? rootId : undefined;
      navigation.navigate(CommonScreenNames.asset, { assetId: showId || id }, { pop: true });
    },
    [navigation],
  );
}
