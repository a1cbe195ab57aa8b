import { useMemo, useState } from 'react';
import type { Asset } from '@/common/asset';
import { sortByOrder } from '@/common/sort';

/** The website's own lists stay as they are: others use them too, and some are frozen. */
const sortEpisodes = (season: Asset): Asset => ({
  ...season,
  children: sortByOrder(season.children && [...season.children]),
});

const sortShow = (show: Asset): Asset => ({
  ...show,
  children: sortByOrder(show.children?.map(sortEpisodes)),
});

/**
 * A show with its seasons and episodes in order, and which season is open: the viewer's choice, else the one that the
 * navigation asks for, else the first.
 */
export function useSeasons(asset: Asset, requestedId: string | undefined) {
  const show = useMemo(() => sortShow(asset), [asset]);
  // A choice ends with what it was made for. Neither a reloaded show nor an equal request is anything new.
  const occasion = JSON.stringify([asset.id, requestedId]);
  const [choice, setChoice] = useState<{ occasion: string; seasonId: string }>();

  const seasons = show.children ?? [];
  const openId = choice?.occasion === occasion ? choice.seasonId : requestedId;
  return {
    show,
    seasons,
    season: seasons.find(({ id }) => id === openId) ?? seasons[0],
    openSeason: (seasonId: string) => setChoice({ occasion, seasonId }),
  };
}
