import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import { isLiveStreamActive } from '@/common/live';
import { describeProgress } from './describeProgress';

interface Shown {
  name?: string;
  /** What the mark on the picture says of a press; a tile without one opens the title's page. */
  press?: 'watch' | 'upgradeToWatch' | 'signInToWatch';
  /** Seconds watched. */
  progress?: number;
}

/** What a tile shows, in words for screen readers. */
export function useTileLabel(asset: Asset | undefined, { name = asset?.name, press, progress }: Shown) {
  const { t } = useTranslation();
  if (!asset) return undefined;
  const watched = progress && asset.duration && describeProgress(t, progress, asset.duration);
  const isLive = isLiveStreamActive(asset);
  return [name, isLive && t('asset.live.liveNow'), watched, press && t(`common.${press}`)]
    .filter(Boolean)
    .join(', ');
}
