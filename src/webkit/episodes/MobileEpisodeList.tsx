/*
 * Stacks the episodes as separate items and takes the same props as the table, but ignores the
 * progress entries and the current episode. A missing list is treated like an empty one and shows
 * the text for a season or a whole show.
 */
import { useTranslation } from 'react-i18next';
import { type EpisodeListProps, emptyTextKey } from './EpisodeList';
import tableStyles from './EpisodeList.module.css';
import { MobileEpisodeItem } from './MobileEpisodeItem';
import styles from './MobileEpisodeList.module.css';

/** A season's episodes for small windows, with the choice of the season above. */
export function MobileEpisodeList({
  episodes,
  seasonSelector,
  onEpisodeClick,
  showHasSeasons,
  isAnonymous = false,
}: EpisodeListProps) {
  const { t } = useTranslation();
  // The selector doesn't depend on the episodes, so it remains when the chosen season has none.
  return (
    <>
      {showHasSeasons && <div className={styles.seasonSelectorWrapper}>{seasonSelector}</div>}
      <div className={styles.episodesContainer}>
        {!episodes?.length && (
          <div className={tableStyles.noEpisode}>
            <p>{t(emptyTextKey(showHasSeasons))}</p>
          </div>
        )}
        {episodes?.map((episode, index) => (
          <MobileEpisodeItem
            key={episode.id}
            episode={episode}
            index={index}
            onClick={onEpisodeClick}
            isAnonymous={isAnonymous}
          />
        ))}
      </div>
    </>
  );
}
