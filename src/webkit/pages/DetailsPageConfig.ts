import type { Asset, AssetType } from '@/common/asset';
import type { AssetProgress } from '../actions/AssetProgressBar';
import type { LikeActions } from '../actions/LikeButtons';
import type { WatchlistActions } from '../actions/WatchlistButton';
import type { EpisodeProgress } from '../episodes/EpisodeList';
import type { VideoPlayerComponent } from '../jumbotron/VideoContainer';
import type { MuteButtonRenderer } from '../watch/JumbotronButtons';

/** What a details page asks of the website and tells it; everything may be left out. */
export interface DetailsPageConfig {
  /** Takes a name from the crew, a mood or a genre. */
  moveToSearch?: (text: string) => void;
  moveToAssetPlayer?: (
    assetId: string,
    type: AssetType,
    administrativeName: string | undefined,
    /** `contentId` names a trailer; `showId` the show of an episode. */
    extra?: { contentId?: string; state?: { showId?: string } },
  ) => void;
  onSignInToWatchClick?: () => void;
  /** The same as the `isAnonymous` of the page's `user`. */
  isUserAnonymous?: boolean;
  previewMode?: boolean;

  VideoPlayerComponent?: VideoPlayerComponent;
  playerMuteButtonRenderer?: MuteButtonRenderer;
  likeActions?: LikeActions;
  watchlistActions?: WatchlistActions;

  /** In the film, or in the episode watched last. */
  progress?: AssetProgress;
  /** The film, or the whole show. */
  isFinished?: boolean;

  /** Only shows read what follows. A navigation can name the season to open. */
  location?: { state?: { selectedSeasonId?: string } | null };
  /** Websites may give it, but a page that knows the seasons opens at the first one all the same. */
  selectedSeasonId?: string;
  lastWatchedSeason?: { order?: number };
  lastWatchedEpisodeDetails?: Asset;
  episodesProgresses?: EpisodeProgress[];
  /** The viewer has chosen another season. */
  refreshEpisodesProgresses?: (seasonId: string) => void;
}
