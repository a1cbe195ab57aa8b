/*
 * Shows the downloads of one show under season headings and goes back by itself once none is left.
 * The show arrives as the route's root, while the episodes come from the store through
 * selectSuitableDownloads, so a removal or a stricter profile changes the page while it is open.
 * getSeasons matches the two by the show's id and builds the groups that are drawn. An episode is
 * drawn under the season that its asset names as parentId.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getSeasonName } from '@/catalogue/show/getSeasonName';
import { FLAT_TILE_GAP } from '@/catalogue/tiles/tileShapes';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import { type Asset, uniqueAssets } from '@/common/asset';
import { sortByOrder } from '@/common/sort';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import type { DownloadAssetData } from '../actions';
import { selectSuitableDownloads } from '../selectors';
import { DownloadAssetTile } from './DownloadAssetTile';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 16 },
    name: { flexShrink: 1, fontSize: 20, lineHeight: 26 },
    seasons: { rowGap: 32 },
    episodes: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      rowGap: FLAT_TILE_GAP,
    },
    season: { width: '100%', fontSize: 15, lineHeight: 20, color: theme?.colors.white60 },
  });

/** The episodes of one show, by season. */
export function DownloadDetails() {
  const { root } = useRoute<RouteProp<{ DOWNLOAD_DETAILS: { root: Asset } }>>().params;
  const navigation = useNavigation();
  const looks = useThemedStyles(styles);
  const { t } = useTranslation();
  const { margin } = useGridLayout();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  const downloads = useSelector(selectSuitableDownloads);
  // The selector gives the same array until the list or the viewer's age limit changes, so other
  // renders, such as one for a new cast padding, don't group and sort again.
  const seasons = useMemo(() => getSeasons(root.id, downloads), [root.id, downloads]);
  // A list that is undefined counts as empty too. The test looks at the suitable downloads only,
  // so episodes that the profile may not see don't keep the page open.
  const isEmpty = !downloads?.some((item) => item.root?.id === root.id);

  // Navigation is a side effect and must wait until rendering is over. It runs on the first render
  // as well, so a show without downloads is left at once.
  useEffect(() => {
    if (isEmpty) navigation.goBack();
  }, [isEmpty, navigation]);

  return (
    <>
      <Pressable
        testID="Download__ShowBackButton"
        accessibilityRole="button"
        accessibilityLabel={root.name}
        onPress={() => navigation.goBack()}
        style={({ pressed }) => [looks.header, { marginHorizontal: margin }, pressed && { opacity: 0.6 }]}
      >
        <Icon name="BackArrow" width={25} />
        <StyledText weight="bold" numberOfLines={2} style={looks.name} testID="Download__ShowNameText">
          {root.name}
        </StyledText>
      </Pressable>
      <ScrollViewRef
        contentContainerStyle={[looks.seasons, { paddingHorizontal: margin, paddingBottom: castPadding }]}
      >
        {seasons.map(({ season, episodes }, index) => (
          <View key={season.id} style={looks.episodes}>
            <StyledText accessibilityRole="header" aria-level={2} style={looks.season}>
              {getSeasonName(season, index, t)}
            </StyledText>
            {episodes.map((item) => (
              <DownloadAssetTile key={item.id} downloadAssetData={item} />
            ))}
          </View>
        ))}
      </ScrollViewRef>
    </>
  );
}

/** What a show's downloads say of its seasons, with those of their episodes that are here. */
function getSeasons(showId: string, downloads: DownloadAssetData[] = []) {
  // Films have no matching root and drop out here.
  const items = downloads.filter(({ root }) => root?.id === showId);
  // Seasons are read from the copy of the show kept with each episode, so they need no request.
  // Three episodes of one season yield that season three times; uniqueAssets reduces them to one
  // before sorting.
  const seasons = items.flatMap(({ asset, root }) =>
    (root?.children ?? []).filter(({ id, rootId }) => id === asset.parentId && rootId === showId),
  );
  return (sortByOrder(uniqueAssets(seasons)) ?? []).map((season) => {
    const episodes = items.filter(({ asset }) => asset.parentId === season.id);
    // The sort works in place, which is harmless to the store because filter has just made a new
    // array. A missing order counts as 0: orders 3, none and 1 come out as none, 1, 3.
    return { season, episodes: episodes.sort((a, b) => (a.asset.order ?? 0) - (b.asset.order ?? 0)) };
  });
}
