/*
 * Joins the viewer's positions with the titles they belong to and gives them as a collection that
 * Carousel can draw. The positions settle the order, useListedAssets supplies the titles and asks
 * for missing ones, and the place reached is then added to each title.
 */
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { useListedAssets } from '@/catalogue/assets/useListedAssets';
import type { Collection } from '@/catalogue/collections/records';
import { selectContinueWatching } from '@/catalogue/continueWatching/selectors';
import { PageComponentType } from '@/common/asset';

/** What the viewer has begun, the latest first; nothing when there is none of it. */
export function usePrepareContinueWatching(): Collection | undefined {
  const { t } = useTranslation();
  const held = useSelector(selectContinueWatching);
  // Sorting is done on the new array from Object.values, so the store's record is left as it was.
  // Entries without createdAt count as 0: 1, none and 4 come out as 4, 1, none.
  const assetIds = useMemo(
    () =>
      Object.values(held ?? {})
        .sort((a, b) => (b.createdAt ?? 0) - (a.createdAt ?? 0))
        .map(({ assetUuid }) => assetUuid),
    [held],
  );
  // Titles not held yet are left out, so this can be shorter than the ids, and places in the two
  // lists need not match.
  const assets = useListedAssets(assetIds);

  // Positions are therefore looked up by the title's id, not by index. While none are held the
  // result is undefined, which tells the row to stay away.
  return useMemo(
    () =>
      held && {
        administrativeName: PageComponentType.CONTINUE_WATCHING,
        title: t('common.continueWatching'),
        assets: assets.map((asset) => ({ ...asset, currentSecond: held[asset.id]?.currentSecond })),
      },
    [held, assets, t],
  );
}
