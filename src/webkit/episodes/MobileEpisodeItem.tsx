/*
 * Renders one episode of the mobile list: a picture to press, the numbered title, the duration and
 * the description. Only the picture reacts to a press, by handing the whole episode to `onClick`.
 * The icon on it tells whether the episode can be watched or needs an upgrade.
 */
import classNames from 'classnames';
import truncate from 'lodash-es/truncate.js';
import { type Asset, isAssetWatchable, Watchable } from '@/common/asset';
import { formatDuration } from '@/common/duration';
import { checkShouldFadeOutEpisode } from '@/common/watchButton';
import { pressable } from '../browser/pressable';
import { PlayIcon, PremiumIcon } from '../icons';
import { ExpandedText } from '../texts/ExpandedText';
import tableStyles from './EpisodeList.module.css';
import styles from './MobileEpisodeList.module.css';
import { Thumbnail } from './Thumbnail';

/**
 * The limit includes the three dots that `truncate` adds: a title of 61 characters keeps its first
 * 57.
 */
const MOBILE_PLAYER_MAX_TITLE_LENGTH = 60;

interface MobileEpisodeItemProps {
  episode: Asset;
  /** From 0. */
  index: number;
  onClick: (episode: Asset) => void;
  isAnonymous: boolean;
}

export function MobileEpisodeItem({ episode, index, onClick, isAnonymous }: MobileEpisodeItemProps) {
  const { name, duration, description, watchable } = episode;
  // Fades the picture alone; the title and the description stay as they are.
  const isFaded = checkShouldFadeOutEpisode(episode, isAnonymous);
  // The picture's label is the full name, even where the title below is cut. A viewer who isn't
  // signed in gets no premium icon on an episode that needs an upgrade.
  return (
    <div className={styles.episode}>
      <div className={styles.episodeDetailsWrapper}>
        <div
          className={styles.episodeImageContainer}
          {...pressable(() => onClick(episode), { 'aria-label': name })}
        >
          <Thumbnail episode={episode} className={classNames(styles.image, isFaded && tableStyles.opacity)} />
          {isAssetWatchable(watchable) && (
            <div className={tableStyles.episodeIconContainer}>
              <PlayIcon />
            </div>
          )}
          {watchable === Watchable.PLAN_UPGRADE_REQUIRED && !isAnonymous && (
            <div className={tableStyles.episodeIconContainer}>
              <PremiumIcon className={tableStyles.episodeIcon} />
            </div>
          )}
        </div>
        <div>
          <p className={styles.title}>
            {index + 1}. {truncate(name, { length: MOBILE_PLAYER_MAX_TITLE_LENGTH })}
          </p>
          <p className={styles.duration}>{duration ? formatDuration(duration) : ''}</p>
        </div>
      </div>
      <ExpandedText text={description} textClassName={styles.description} />
    </div>
  );
}
