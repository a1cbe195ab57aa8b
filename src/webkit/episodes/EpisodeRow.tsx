/*
 * Renders one episode as a table row that can be pressed anywhere, with its picture, number, name,
 * details and a button to watch or upgrade. The list decides whether the row is current, faded or
 * in need of an upgrade; the row turns these flags into classes, icons and texts. Phones and
 * tablets get only the first two cells, and there the row itself acts as the button.
 */
import classNames from 'classnames';
import { useTranslation } from 'react-i18next';
import { type Asset, isAssetWatchable } from '@/common/asset';
import { formatDuration } from '@/common/duration';
import { AssetProgressBar } from '../actions/AssetProgressBar';
import { isMobileOrTablet } from '../browser/browserWindow';
import { pressable } from '../browser/pressable';
import { Button } from '../button/Button';
import { AddToCartIcon, PlayIcon, PremiumIcon } from '../icons';
import { ExpandedText } from '../texts/ExpandedText';
import styles from './EpisodeList.module.css';
import { Thumbnail } from './Thumbnail';

interface EpisodeRowProps {
  episode: Asset;
  description?: string;
  /** From 0. */
  index: number;
  /**
   * Takes no episode, because the list has already bound the row's own one.
   */
  onEpisodeClick: () => void;
  isCurrent: boolean;
  shouldDisplayUpgradeElements: boolean;
  shouldFadeOutEpisode: boolean;
  isAnonymous: boolean;
  /**
   * Without it no bar is drawn; it is absent when the list finds no progress entry for the
   * episode.
   */
  episodeProgress?: { watchingPercent?: number };
}

export function EpisodeRow({
  episode,
  description,
  index,
  onEpisodeClick,
  isCurrent,
  shouldDisplayUpgradeElements,
  shouldFadeOutEpisode,
  isAnonymous,
  episodeProgress,
}: EpisodeRowProps) {
  const { t } = useTranslation();
  const { name, duration, year, watchable } = episode;
  // Goes by the browser's user agent and touch points, not by the window's width, so a narrowed
  // window on a computer keeps all the columns.
  const isTouched = isMobileOrTablet();
  // Is `false` for a row that isn't faded, which `classNames` drops.
  const opacity = shouldFadeOutEpisode && styles.opacity;
  // Used only when upgrade elements are shown. An anonymous viewer is asked to sign in, and so
  // sees neither the premium icon nor the cart.
  const upgradeText = t(isAnonymous ? 'common.signInToWatch' : 'common.upgradeToWatch');

  // The buttons in the last cell have no handler of their own: their click bubbles up to the row,
  // which calls `onEpisodeClick` once. A handler on them as well would report the same press
  // twice. That cell also lacks the `opacity` class the others get when faded. The number shown
  // starts at 1, so index 0 reads 1. A missing or zero duration leaves its value empty, and a
  // missing year shows a dash.
  return (
    <tr
      className={classNames(
        styles.row,
        shouldFadeOutEpisode && styles.rowFadeOut,
        isCurrent && styles.currentEpisode,
      )}
      // Elsewhere the keyboard finds the button at the row's end.
      {...(isTouched ? pressable(onEpisodeClick) : { onClick: onEpisodeClick })}
    >
      <td className={styles.thumbnailColumn}>
        <div className={styles.progressContainer}>
          <div className={styles.thumbnailContainer}>
            <Thumbnail episode={episode} className={classNames(styles.thumbnail, opacity)} />
            {shouldDisplayUpgradeElements && !isAnonymous && (
              <div className={styles.episodeIconContainer}>
                <PremiumIcon className={styles.episodeIcon} />
              </div>
            )}
          </div>
          {episodeProgress && !isTouched && (
            <div className={styles.progress}>
              <AssetProgressBar asset={episode} progress={episodeProgress} showDuration={false} />
            </div>
          )}
        </div>
      </td>
      <td className={classNames(opacity)}>
        <div className={styles.episodeNumber}>
          {t('common.episode')} {index + 1}
        </div>
        <div className={styles.name}>{name}</div>
      </td>
      {!isTouched && (
        <>
          <td className={classNames(opacity)}>
            <div className={styles.label}>{t('asset.duration')}</div>
            <div className={styles.value}>{duration ? formatDuration(duration) : ''}</div>
          </td>
          <td className={classNames(opacity)}>
            <div className={styles.label}>{t('asset.releaseDate')}</div>
            <div className={styles.value}>{year || '-'}</div>
          </td>
          <td className={classNames(opacity)}>
            <ExpandedText text={description} textClassName={classNames(styles.description, opacity)} />
          </td>
          <td>
            {isAssetWatchable(watchable) && (
              <Button round variant="secondary" aria-label={`${t('common.watch')}: ${name}`}>
                <PlayIcon />
              </Button>
            )}
            {shouldDisplayUpgradeElements && (
              <Button round variant="secondary" tooltip={upgradeText} aria-label={`${upgradeText}: ${name}`}>
                {isAnonymous ? <PlayIcon /> : <AddToCartIcon />}
              </Button>
            )}
          </td>
        </>
      )}
    </tr>
  );
}
