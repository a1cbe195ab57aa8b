/*
 * Renders the row of short facts about an asset: age rating, length, year and genres, and for live
 * titles also the kind, the start and a sign for being on air. Each tag is left out when its value
 * is missing. A genre without a translation is shown by its own name.
 */
import classNames from 'classnames';
import { useTranslation } from 'react-i18next';
import { type Asset, AssetType } from '@/common/asset';
import { formatDuration } from '@/common/duration';
import { isLiveActive } from '@/common/watchButton';
import { AvailableFromTag } from './AvailableFromTag';
import { formatStart } from './formatStart';
import { LiveIndicator } from './LiveIndicator';
import { Tag } from './Tag';
import styles from './tags.module.css';

/**
 * Genres beyond this number are dropped, in the order the asset lists them.
 */
const MOST_GENRES = 2;

interface AssetTagsProps {
  asset: Asset;
  /** Adds the kind of a live title, when it starts and whether it is on air. */
  shouldContainLiveTags?: boolean;
}

/**
 * The caller decides whether the asset counts as live; its type isn't checked for that.
 */
export function AssetTags({ asset, shouldContainLiveTags }: AssetTagsProps) {
  const { t } = useTranslation();
  const { type, censorships, duration, year, genres, availableFrom } = asset;
  // A duration of 0 stays 0 here, which React would print, hence the explicit null in the markup
  // below.
  const length = duration && formatDuration(duration);
  // Chooses only between two texts: with live tags on, any other type is called an event.
  const isChannel = type === AssetType.LIVE_CHANNEL;

  return (
    <div className={styles.tags}>
      {shouldContainLiveTags && (
        <Tag className={styles.textTag}>{t(isChannel ? 'common.liveChannel' : 'common.liveEvent')}</Tag>
      )}
      {censorships?.name && (
        <Tag type="box" className={styles.boxTag}>
          {censorships.name}
        </Tag>
      )}
      {length ? <Tag className={styles.textTag}>{length}</Tag> : null}
      {year ? <Tag className={styles.textTag}>{year}</Tag> : null}
      {genres?.slice(0, MOST_GENRES).map((genre) => (
        <Tag key={genre} className={styles.textTag}>
          {t(`genre.${genre}`, genre)}
        </Tag>
      ))}
      {shouldContainLiveTags && formatStart(availableFrom) && (
        <div className={classNames(styles.availableFrom, styles.textTag, styles.availableTag)}>
          <AvailableFromTag availableFrom={availableFrom} />
        </div>
      )}
      {shouldContainLiveTags && isLiveActive(asset) && (
        <div className={styles.textTag}>
          <LiveIndicator className={styles.liveIndicator} />
        </div>
      )}
    </div>
  );
}
