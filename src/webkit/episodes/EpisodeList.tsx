import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { type Asset, Watchable } from '@/common/asset';
import { calculateWatchingPercent } from '@/common/duration';
import { checkShouldFadeOutEpisode } from '@/common/watchButton';
import styles from './EpisodeList.module.css';
import { EpisodeRow } from './EpisodeRow';

export interface EpisodeProgress {
  assetUuid: string;
  /** Where the viewer is. */
  currentSecond: number;
}

/** What both forms of the list take, so that a page can choose between them. */
export interface EpisodeListProps {
  episodes?: Asset[];
  onEpisodeClick: (episode: Asset) => void;
  isAnonymous?: boolean;
  /** Whether an empty list is about a season or the whole show. */
  showHasSeasons?: boolean;
  /** Only the mobile list shows it; on a wide page it stands above. */
  seasonSelector?: ReactNode;
  /** Only the table shows it. */
  episodesProgresses?: EpisodeProgress[];
  /** Only the table marks it. */
  currentEpisode?: Asset;
}

export const emptyTextKey = (showHasSeasons?: boolean) =>
  showHasSeasons ? 'asset.show.noEpisodesInSeason' : 'asset.show.noEpisodesInShow';

/** A season's episodes as a table, for wide windows. */
export function EpisodeList({
  episodes,
  episodesProgresses,
  onEpisodeClick,
  currentEpisode,
  isAnonymous = false,
  showHasSeasons,
}: EpisodeListProps) {
  const { t } = useTranslation();
  const currentId = currentEpisode?.id;

  const rows = useMemo(() => {
    const toProgress = (episode: Asset) => {
      const entry = episodesProgresses?.find(({ assetUuid }) => assetUuid === episode.id);
      const { duration } = episode;
      return (
        entry && { watchingPercent: calculateWatchingPercent({ progress: entry.currentSecond, duration }) }
      );
    };
    return episodes?.map((episode, index) => (
      <EpisodeRow
        key={episode.id}
        episode={episode}
        description={episode.description}
        index={index}
        onEpisodeClick={() => onEpisodeClick(episode)}
        isCurrent={episode.id === currentId}
        shouldDisplayUpgradeElements={episode.watchable === Watchable.PLAN_UPGRADE_REQUIRED}
        shouldFadeOutEpisode={checkShouldFadeOutEpisode(episode, isAnonymous)}
        isAnonymous={isAnonymous}
        episodeProgress={toProgress(episode)}
      />
    ));
  }, [episodes, episodesProgresses, currentId, isAnonymous, onEpisodeClick]);

  if (!rows?.length) {
    return (
      <div>
        <p className={styles.noEpisode}>{t(emptyTextKey(showHasSeasons))}</p>
      </div>
    );
  }
  return (
    <table className={styles.root}>
      <tbody>{rows}</tbody>
    </table>
  );
}
