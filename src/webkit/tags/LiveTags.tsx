/*
 * Draws a row of tags for an asset that counts as live, and nothing for another. The first tag
 * names it a channel or an event, its start follows when that can be read, and the indicator comes
 * last while the asset is active.
 */
import classNames from 'classnames';
import { useTranslation } from 'react-i18next';
import { type Asset, AssetType } from '@/common/asset';
import { isLive, isLiveActive } from '@/common/watchButton';
import { AvailableFromTag } from './AvailableFromTag';
import { formatStart } from './formatStart';
import { LiveIndicator } from './LiveIndicator';
import { Tag } from './Tag';
import styles from './tags.module.css';

/** What only live titles have to say, for a page that shows it by itself. */
export function LiveTags({ asset }: { asset: Asset }) {
  const { t } = useTranslation();
  // Stays below the hook, because React needs the same hooks to run on each render.
  if (!isLive(asset)) return null;

  const { type, availableFrom } = asset;
  // Whatever else passes `isLive` is called an event.
  const isChannel = type === AssetType.LIVE_CHANNEL;
  return (
    <div className={styles.tags}>
      <Tag className={classNames(styles.textTag, styles.bold)}>
        {t(isChannel ? 'common.liveChannel' : 'common.liveEvent')}
      </Tag>
      {formatStart(availableFrom) && (
        <div className={classNames(styles.availableFrom, styles.textTag)}>
          <AvailableFromTag availableFrom={availableFrom} />
        </div>
      )}
      {isLiveActive(asset) && (
        <div className={styles.textTag}>
          <LiveIndicator className={classNames(styles.liveIndicator, styles.bold)} />
        </div>
      )}
    </div>
  );
}
