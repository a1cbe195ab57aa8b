/*
 * Lets the viewer browse the seasons of the show that is playing and pick an episode from them.
 * Seasons and episodes come from the player's state; the only state held here is the index of the
 * season on display. Pressing a season moves that index and leaves the player alone, while
 * pressing an episode goes to the player. The two lists share one layout that turns from columns
 * into rows on a narrow window.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions, View } from 'react-native';
import type { Asset } from '@/common/asset';
import { TouchArea } from '@/platform/touchArea';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { EpisodeList } from './EpisodeList';
import { getActiveSeason } from './getActiveSeason';
import { useNotchPadding } from './useNotchPadding';

/** Without room for two columns the seasons stand in a row above the episodes. */
const MIN_WIDTH_FOR_COLUMNS = 600;
/**
 * One shared array, so that the selector gives the same reference each time a parent has no
 * children. A literal inside the selector would differ on every call and look like a change.
 */
const NO_SEASONS: Asset[] = [];

const style = createStyles({
  // Beside the cross.
  columns: { flex: 1, flexDirection: 'row', gap: 20, marginRight: 50 },
  rows: { flex: 1, gap: 20 },
  seasonColumn: { flexGrow: 0, width: 150 },
  seasonRow: { flexGrow: 0, marginRight: 50 },
  seasonsInRow: { gap: 24 },
  season: { fontSize: 15, lineHeight: 24, fontWeight: '600', opacity: 0.5, paddingBottom: 20 },
  selectedSeason: { fontSize: 18, opacity: 1 },
});

export function EpisodeSelectorModal() {
  const { setEpisodeSelectorModalVisibility, setIsPaused, changeEpisode } = useVideoPlayerContext();
  const asset = useVideoPlayerState((state) => state.asset);
  const seasons = useVideoPlayerState(({ parent }) => parent?.children ?? NO_SEASONS);
  const activeSeason = useVideoPlayerState((state) => getActiveSeason(state.asset, state.parent));
  const { t } = useTranslation();
  // Read on mount only, so a later change of the playing asset doesn't move the choice. The index
  // can be found by identity because getActiveSeason returns an element of these same children: an
  // episode of the second season starts at 1, and one found in no season starts at 0.
  const [selected, setSelected] = useState(activeSeason ? seasons.indexOf(activeSeason) : 0);
  const hasColumns = useWindowDimensions().width >= MIN_WIDTH_FOR_COLUMNS;
  const notchPadding = useNotchPadding();

  // Resumes playback as well as hiding the modal, so it also serves as the answer to choosing the
  // episode that is already playing.
  const close = () => {
    setEpisodeSelectorModalVisibility(false);
    setIsPaused(false);
  };

  // The key on EpisodeList remounts it for each season, so nothing it holds, such as a scroll
  // position, carries over. Another episode goes to changeEpisode without closing here, which
  // leaves the modal open when the change is refused.
  return (
    <Modal label={t('common.episodes')} visible transparent center={false} enablePressOffline onClose={close}>
      <View style={[hasColumns ? style.columns : style.rows, notchPadding]}>
        <ScrollViewRef
          horizontal={!hasColumns}
          style={hasColumns ? style.seasonColumn : style.seasonRow}
          contentContainerStyle={!hasColumns && style.seasonsInRow}
        >
          {seasons.map(({ id }, position) => (
            <SeasonItem
              key={id}
              position={position}
              isSelected={position === selected}
              onPress={() => setSelected(position)}
            />
          ))}
        </ScrollViewRef>
        <EpisodeList
          key={selected}
          episodes={seasons[selected]?.children ?? []}
          playingId={asset?.id}
          onSelect={(episode) => (episode.id === asset?.id ? close() : changeEpisode(episode))}
        />
      </View>
    </Modal>
  );
}

interface SeasonItemProps {
  /** In the show, from 0. */
  position: number;
  isSelected: boolean;
  onPress: () => void;
}

function SeasonItem({ position, isSelected, onPress }: SeasonItemProps) {
  const { t } = useTranslation();
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected }}
      testID="VideoPlayer__EpisodeModal__SeasonItemButton"
      onPress={onPress}
    >
      <StyledText weight="medium" style={[style.season, isSelected && style.selectedSeason]}>
        {t('asset.show.seasonIndex', { seasonIndex: position + 1 })}
      </StyledText>
    </TouchArea>
  );
}
