import type { TFunction } from 'i18next';
import type { Asset } from '@/common/asset';

/** Not every season has a name of its own. */
export const getSeasonName = ({ name, order }: Asset, index: number, t: TFunction) =>
  name || t('asset.show.seasonIndex', { seasonIndex: order ?? index + 1 });
