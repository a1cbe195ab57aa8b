/*
 * Shows the tabs below a title and the content of the one selected. Which tabs there are follows
 * from the asset's type, the remote config and the recommendations, and is worked out on each
 * render. The selection is kept as a tab's value and turned into an index for the tab bar, so it
 * survives tabs being added before it.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { RecommendationCarousel } from '@/catalogue/carousels/RecommendationCarousel';
import { ShowEpisodesTab } from '@/catalogue/show/ShowEpisodesTab';
import { type Asset, AssetType } from '@/common/asset';
import { groupCrew } from '@/common/groupCrew';
import { RemoteConfigKey, selectRemoteConfigByKey } from '@/core/remoteConfig/selectors';
import { getTabsByValuesInPassedOrder, Tabs, TabsVariant } from '@/ui/tabs/Tabs';
import { AssetDetails } from './AssetDetails';
import { DETAILS_MARGIN } from './detailsMargin';

/** Which season of a show is looked at. */
export interface SeasonChoice {
  selectedSeasonId?: string;
  setSelectedSeasonId?: (seasonId: string) => void;
}

interface AssetDetailsTabsProps extends SeasonChoice {
  asset: Asset;
  recommendationAssets?: Asset[];
}

/**
 * Made once outside the component, so that useSelector gets the same function on every render.
 */
const selectIsRecommendationEnabled = selectRemoteConfigByKey(RemoteConfigKey.ASSET_RECOMMENDATION_ENABLED);

export function AssetDetailsTabs({ asset, recommendationAssets, ...seasonChoice }: AssetDetailsTabsProps) {
  const { t } = useTranslation();
  const isRecommendationEnabled = useSelector(selectIsRecommendationEnabled)?.asBoolean();

  // The first list describes the tabs, the second picks and orders them. A show with
  // recommendations gets episodes, moreLikeThis, details; a film without any gets details alone.
  const tabs = getTabsByValuesInPassedOrder(
    [
      { value: 'details', label: t('common.details'), testId: 'AssetDetails__DetailsTabButton' },
      { value: 'episodes', label: t('common.episode'), testId: 'AssetDetails__EpisodesTabButton' },
      {
        value: 'moreLikeThis',
        label: t('common.moreLikeThis'),
        testId: 'AssetDetails__MoreLikeThisTabButton',
      },
    ],
    [
      ...(asset.type === AssetType.SHOW ? (['episodes'] as const) : []),
      ...(isRecommendationEnabled && recommendationAssets?.length ? (['moreLikeThis'] as const) : []),
      'details',
    ],
  );
  // By name: similar titles may come, and go again, while another tab is read.
  const [selected, setSelected] = useState(tabs[0]?.value);
  const index = tabs.findIndex(({ value }) => value === selected);
  // A selected tab that has gone gives -1, and the first tab is shown instead. The selection
  // itself isn't changed, so the tab is shown again if it returns.
  const shownIndex = Math.max(index, 0);
  const shownTab = tabs[shownIndex];

  // Functions rather than elements, so only the shown tab's content is created, and groupCrew runs
  // only for the details.
  const content = {
    episodes: () => <ShowEpisodesTab asset={asset} {...seasonChoice} />,
    moreLikeThis: () => (
      <RecommendationCarousel recommendationAssets={recommendationAssets} margin={DETAILS_MARGIN} />
    ),
    details: () => <AssetDetails asset={asset} groupedCast={groupCrew(asset.crew)} />,
  };

  return (
    <>
      <Tabs
        tabs={tabs}
        selectedTabIndex={shownIndex}
        onTabPress={(pressed) => setSelected(tabs[pressed]?.value)}
        variant={TabsVariant.GREYED}
      />
      {shownTab && content[shownTab.value]()}
    </>
  );
}
