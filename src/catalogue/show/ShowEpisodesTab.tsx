/*
 * Lists the episodes of the chosen season in as many columns as the window has room for, below a
 * season selector when the parent supports one. The episodes pass through a deferred value, so the
 * first render draws a short list and a later one the rest. A season without episodes gives a
 * message in place of rows.
 */
import { useDeferredValue, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View } from 'react-native';
import { DETAILS_MARGIN } from '@/catalogue/details/detailsMargin';
import type { Asset } from '@/common/asset';
import { ErrorBoundary } from '@/ui/shell/ErrorBoundary';
import { StyledText } from '@/ui/theme/StyledText';
import { EpisodeListItem } from './EpisodeListItem';
import { getSeasonEpisodes } from './getSeasonEpisodes';
import { SeasonSelector } from './SeasonSelector';

interface ShowEpisodesTabProps {
  /** The show. */
  asset: Asset;
  selectedSeasonId?: string;
  setSelectedSeasonId?: (seasonId: string) => void;
}

/**
 * The cut starts at the front, so these rows keep their index, and thereby their number, when the
 * rest arrive.
 */
const FIRST_ROWS = 10;
/** An episode needs about the width of a phone. */
const COLUMN_WIDTH = 400;

const looks = {
  // Each episode ends with the margin of the page.
  rows: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -DETAILS_MARGIN },
} as const;

export function ShowEpisodesTab({ asset, selectedSeasonId, setSelectedSeasonId }: ShowEpisodesTabProps) {
  const { t } = useTranslation();
  // The memo keeps the same array between renders. A new one each time would look like a change to
  // the deferred value and start another render.
  const episodes = useMemo(() => getSeasonEpisodes(asset, selectedSeasonId), [asset, selectedSeasonId]);
  // A season of a daily show has hundreds: those below the first screen may take their time.
  const rows = useDeferredValue(episodes, episodes?.slice(0, FIRST_ROWS));
  // Rounded down, but never below one: a width of 390 gives 1 column, 1024 gives 2 and 1200 gives
  // 3.
  const columns = Math.max(1, Math.floor(useWindowDimensions().width / COLUMN_WIDTH));
  // Both are needed: an id without a setter couldn't be changed. It also picks the wording of the
  // empty message.
  const hasSelector = !!selectedSeasonId && !!setSelectedSeasonId;

  return (
    <View style={{ paddingHorizontal: DETAILS_MARGIN }}>
      {hasSelector && (
        <SeasonSelector
          seasons={asset.children ?? []}
          selectedSeasonId={selectedSeasonId}
          setSelectedSeasonId={setSelectedSeasonId}
        />
      )}
      <View style={looks.rows}>
        {rows?.map((episode, index) => (
          <ErrorBoundary key={episode.id} subject={episode} fallback={null}>
            <View style={{ width: `${100 / columns}%`, paddingRight: DETAILS_MARGIN }}>
              <EpisodeListItem episode={episode} index={index} show={asset} />
            </View>
          </ErrorBoundary>
        ))}
      </View>
      {!rows && (
        <StyledText style={{ marginVertical: 16 }}>
          {t(hasSelector ? 'asset.show.noEpisodesInSeason' : 'asset.show.noEpisodesInShow')}
        </StyledText>
      )}
    </View>
  );
}
