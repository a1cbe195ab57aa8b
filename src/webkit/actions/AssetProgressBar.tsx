import classNames from 'classnames';
import { Line } from 'rc-progress';
import { useRef } from 'react';
import type { Asset } from '@/common/asset';
import { formatDuration } from '@/common/duration';
import styles from './AssetProgressBar.module.css';

/** How far the viewer has come. */
export interface AssetProgress {
  /** 0 to 100. */
  watchingPercent?: number;
  /** The time watched, ready to be read. */
  watchingProgress?: string;
}

interface AssetProgressBarProps {
  asset?: Pick<Asset, 'duration'>;
  progress?: AssetProgress;
  showDuration?: boolean;
  variant?: 'poster' | (string & {});
}

export function AssetProgressBar({ asset, progress, showDuration = true, variant }: AssetProgressBarProps) {
  // While the progress is loaded again the bar stays as it was.
  const length = useRef<string>(undefined);
  if (asset?.duration && progress) length.current = formatDuration(asset.duration);
  if (length.current === undefined) return null;

  const percent = progress?.watchingPercent ?? 0;
  const watched = progress?.watchingProgress ?? '0s';
  return (
    <div className={styles.progressContainer}>
      <div
        role="progressbar"
        aria-label={`${watched} of ${length.current}`}
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        className={classNames(styles.progressBar, variant === 'poster' && styles.progressBarPoster)}
      >
        <Line
          percent={percent}
          className={styles.progressLine}
          // Round ends would show a dot where nothing has been watched.
          strokeLinecap="butt"
          strokeColor="var(--color-base)"
          trailColor="rgba(255,255,255,0.1)"
        />
      </div>
      {showDuration && (
        <div data-testid="AssetProgressBar__Duration" className={styles.progress}>
          <span>{watched} </span> of {length.current}
        </div>
      )}
    </div>
  );
}
