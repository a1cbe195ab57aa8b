import type { TFunction } from 'i18next';
import { formatDuration } from '@/common/duration';
import { calculateWatchingProgress } from './calculateWatchingProgress';

/** "25m of 1h 30m"; both are given in seconds. */
export const describeProgress = (t: TFunction, progress: number, duration: number) =>
  t('asset.progress.of', {
    progress: progress ? calculateWatchingProgress(progress).trim() : '0s',
    duration: formatDuration(duration) || '0m',
  });
