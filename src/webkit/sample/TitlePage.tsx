/*
 * Loads one title through `ask`, keeps it in state and hands it to the details page that fits its
 * type. Likes and watchlist changes go to the server first and then load the title again, so what
 * the page shows comes from the server's answers and is not altered locally. Callbacks that would
 * lead elsewhere in a real website are only passed to `report`.
 */
import { useCallback, useEffect, useState } from 'react';
import { type Asset, type DetailsPageConfig, isLive, LiveDetails, Movie, Show } from '../index';
import type { SelectTheme } from '../select/selectStyles';
import { type Ask, loadTitle, type Title } from './service';
import { Tiles } from './Tiles';
import { TrailerPlayer, TrailerSound } from './TrailerPlayer';

interface TitlePageProps {
  ask: Ask;
  id: string;
  isAnonymous: boolean;
  appTheme?: SelectTheme;
  /** Shows what the page asks of the website. */
  report: (call: string, ...details: unknown[]) => void;
}

/**
 * Whole minutes and the rest, without hours: 125 gives "2m 5s" and 3700 gives "61m 40s".
 */
const asTime = (seconds: number) => `${Math.floor(seconds / 60)}m ${seconds % 60}s`;

/**
 * Searches two levels down, since a show's children are seasons and theirs are episodes. Both
 * results are undefined when the id is that of the title itself or is missing.
 */
function findEpisode({ children }: Asset, id?: string) {
  const season = children?.find((one) => one.children?.some((episode) => episode.id === id));
  return { season, episode: season?.children?.find((episode) => episode.id === id) };
}

/** How a website fills the details pages: its data and its callbacks go into `config`. */
export function TitlePage({ ask, id, isAnonymous, appTheme, report }: TitlePageProps) {
  const [title, setTitle] = useState<Title>();
  // Changes only with `ask` or `id`, so the effect below loads once for each viewer, language and
  // title instead of after every render.
  const load = useCallback(() => loadTitle(ask, id).then(setTitle), [ask, id]);
  useEffect(() => {
    load();
  }, [load]);
  if (!title) return null;

  const { asset, alike, watchlist, place, ratings } = title;
  // The promise settles only after the title has been loaded again, and a failed request skips
  // that load.
  const change = (method: string, path: string, body: object) => ask(method, path, body).then(load);
  const { season, episode } = findEpisode(asset, place?.assetUuid);
  // A place within a show is measured against its episode, any other against the title. Second 300
  // of 1200 makes a `watchingPercent` of 25.
  const duration = (episode ?? asset).duration ?? 0;

  const config: DetailsPageConfig = {
    isUserAnonymous: isAnonymous,
    moveToAssetPlayer: (...call) => report('moveToAssetPlayer', ...call),
    moveToSearch: (text) => report('moveToSearch', text),
    onSignInToWatchClick: () => report('onSignInToWatchClick'),
    refreshEpisodesProgresses: (seasonId) => report('refreshEpisodesProgresses', seasonId),
    VideoPlayerComponent: TrailerPlayer,
    playerMuteButtonRenderer: ({ playerId }) => <TrailerSound playerId={playerId} />,
    likeActions: (assetUuid) => ({
      likeStatus: ratings[assetUuid],
      like: () => change('PUT', '/favorites/like', { assetUuid, like: 'LIKE' }),
      dislike: () => change('PUT', '/favorites/like', { assetUuid, like: 'DISLIKE' }),
      removeLike: () => change('DELETE', '/favorites/like', { assetUuid }),
    }),
    watchlistActions: {
      isOnWatchlist: (assetUuid) => watchlist.includes(assetUuid),
      addToWatchlist: (assetUuid) => change('PUT', '/favorites/watchlist', { assetUuid }),
      removeFromWatchlist: (assetUuid) => change('DELETE', '/favorites/watchlist', { assetUuid }),
    },
    progress: place && {
      watchingPercent: (place.currentSecond / duration) * 100,
      watchingProgress: asTime(place.currentSecond),
    },
    lastWatchedSeason: season,
    lastWatchedEpisodeDetails: episode,
    episodesProgresses: place && [place],
  };

  const page = {
    asset,
    config,
    user: { isAnonymous },
    canPlayTrailer: true,
    onPlanUpgradeRequired: () => report('onPlanUpgradeRequired'),
    recommendationComponent: alike.length > 0 && <Tiles assets={alike} />,
  };
  // The key mounts a fresh page for another title, so no inner state is carried over, while a
  // reload of the same title keeps it.
  if (asset.type === 'SHOW') return <Show key={asset.id} {...page} appTheme={appTheme} />;
  return isLive(asset) ? <LiveDetails key={asset.id} {...page} /> : <Movie key={asset.id} {...page} />;
}
