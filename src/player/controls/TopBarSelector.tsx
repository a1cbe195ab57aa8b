/*
 * Names what is playing at the top of the picture. A film gets only its logo or name. An episode
 * gets those of its show, and below them a line with the season's number and its own name, which
 * opens the episode selector.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { AssetType } from '@/common/asset';
import { TouchArea } from '@/platform/touchArea';
import { getActiveSeason } from '@/player/settings/getActiveSeason';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { TopBarLogo } from './TopBarLogo';

/**
 * The block, the line and the name may all shrink, so a long name is cut to one line instead of
 * pushing the chevron out.
 */
const style = createStyles({
  block: { flexShrink: 1, alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  text: { fontSize: 15, lineHeight: 22 },
  faint: { opacity: 0.5 },
  separator: { marginHorizontal: 5 },
  name: { flexShrink: 1, marginRight: 6 },
});

/** What is playing; for an episode also the way to the others. */
export function TopBarSelector() {
  const { t } = useTranslation();
  const { setEpisodeSelectorModalVisibility, setIsPaused } = useVideoPlayerContext();
  const asset = useVideoPlayerState((state) => state.asset);
  const parent = useVideoPlayerState((state) => state.parent);

  if (!asset) return null;
  // The logo of an episode comes from its parent, and so does the line below. Without a parent
  // neither is shown.
  const isEpisode = asset.type === AssetType.EPISODE;
  const season = getActiveSeason(asset, parent);
  // The number is the season's place among the show's children and not its order field: in a show
  // with seasons of order 7 and 9, the latter is season 2. Without a season it is undefined, and
  // the line begins with the episode's name.
  const seasonNumber = season && (parent?.children?.indexOf(season) ?? 0) + 1;

  return (
    <View style={style.block} pointerEvents="box-none">
      <TopBarLogo asset={isEpisode ? parent : asset} />
      {isEpisode && parent && (
        <TouchArea
          accessibilityRole="button"
          hitSlop={20}
          testID="VideoPlayer__SeasonSelectorTopBarButton"
          onPress={() => {
            // The film waits while the viewer looks through the episodes.
            setEpisodeSelectorModalVisibility(true);
            setIsPaused(true);
          }}
          style={({ pressed }) => [style.line, pressed && style.faint]}
        >
          {seasonNumber && (
            <>
              <StyledText style={[style.text, style.faint]}>
                {t('asset.show.seasonIndex', { seasonIndex: seasonNumber })}
              </StyledText>
              <StyledText style={[style.text, style.faint, style.separator]}>|</StyledText>
            </>
          )}
          <StyledText numberOfLines={1} style={[style.text, style.name]}>
            {asset.name}
          </StyledText>
          <Icon name="ChevronDown" width={16} />
        </TouchArea>
      )}
    </View>
  );
}
