/*
 * Lays out a details page from top to bottom: hero, buttons, description with actions, and tabs.
 * The caller decides what the watch button does, which trailer there is and how progress looks;
 * the page adds what depends on the device, the viewer and the region. Similar titles are loaded
 * here because they hold back the tabs, which receive them as a prop.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { ActionButtons } from '@/catalogue/actions/ActionButtons';
import { ShareButton } from '@/catalogue/actions/ShareButton';
import { WatchButton } from '@/catalogue/actions/WatchButton';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { useAssetRecommendation } from '@/catalogue/recommendation/useAssetRecommendation';
import type { Asset } from '@/common/asset';
import { useIsOverdue } from '@/common/useIsOverdue';
import type { AssetTrailer } from '@/common/watchButton';
import { selectIsAnonymous } from '@/core/user/selectors';
import { useIsTablet } from '@/platform/device';
import { Button } from '@/ui/buttons/Button';
import { Description } from '@/ui/common/Description';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { useIsLandscape } from '@/ui/common/useIsLandscape';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { AssetDetailsTabs, type SeasonChoice } from './AssetDetailsTabs';
import { DetailsHero } from './DetailsHero';
import { DETAILS_MARGIN } from './detailsMargin';

/**
 * The season fields it extends aren't read here: the component gathers them as the rest of its
 * props and hands them on to the tabs.
 */
interface DetailsPageProps extends SeasonChoice {
  asset: Asset;
  /** What the test identifiers of the page begin with. */
  testPrefix: string;
  /**
   * Leaves out the two props that the page sets itself, so the button gets the same asset and the
   * same test prefix as the rest of the page.
   */
  watchButton: Omit<ComponentProps<typeof WatchButton>, 'asset' | 'prefixtestID'>;
  trailer?: AssetTrailer;
  /** How far the viewer has come. */
  progress?: ReactNode;
}

/** How many milliseconds the episodes and the details wait for similar titles. */
const RECOMMENDATION_PATIENCE = 4000;

/**
 * Margins belong to the single blocks and not to the scroll view, so the hero's picture can reach
 * the edges of the screen. On a tablet the description and the actions stand side by side, on a
 * phone one below the other.
 */
const looks = createStyles({
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    marginTop: 16,
    marginHorizontal: DETAILS_MARGIN,
  },
  about: { paddingTop: 20, paddingHorizontal: DETAILS_MARGIN },
  tabletAbout: { flexDirection: 'row', paddingVertical: 24, paddingHorizontal: DETAILS_MARGIN },
});

/** A picture with the title, what can be done with it, and the tabs: the details of anything that can be watched. */
export function DetailsPage({
  asset,
  testPrefix,
  watchButton,
  trailer,
  progress,
  ...seasonChoice
}: DetailsPageProps) {
  const isTablet = useIsTablet();
  const { t } = useTranslation();
  // Matters on a tablet alone, where the text column takes 60% of the width in landscape and 50%
  // upright.
  const { isLandscape } = useIsLandscape();
  // An anonymous viewer gets a share button in place of the whole set of action buttons.
  const isAnonymous = useSelector(selectIsAnonymous);
  const moveToPlayer = useMoveToPlayer();
  const { recommendationData, recommendationDataError } = useAssetRecommendation(asset.id);
  // An empty answer counts as loaded, and so does an error: then the tabs appear without similar
  // titles.
  const isLoadingRecommendation = recommendationData === undefined && !recommendationDataError;
  // Once the wait is overdue, the tabs replace the loader with no recommendations. If these still
  // arrive, the same tabs stay in place and get them as a changed prop, so the viewer keeps the
  // chosen tab.
  const isRecommendationLate = useIsOverdue(isLoadingRecommendation, RECOMMENDATION_PATIENCE);
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
  const actionPrefix = `${testPrefix}__ActionButton`;
  // Compared with false on purpose: an asset that doesn't say whether it is in the region is not
  // treated as refused.
  const isRefused = asset.inRegion === false;
  // Progress counts on a tablet alone, as a phone shows it in the hero. Without this check an
  // empty column would still take half the tablet's width or more and push the actions aside.
  const hasText = !!asset.description || (isTablet && !!progress);

  // The row of buttons is left out when there is no watch button, trailer or refusal, so that its
  // margin leaves no gap. A refusal doesn't hide the trailer: the notice stands beside it.
  return (
    <ScrollViewRef contentContainerStyle={{ paddingBottom: 32 + castPadding }}>
      <DetailsHero asset={asset} testPrefix={testPrefix}>
        {!isTablet && progress}
      </DetailsHero>
      {(watchButton.buttonToDisplay || trailer || isRefused) && (
        <View style={looks.buttons}>
          <WatchButton {...watchButton} asset={asset} prefixtestID={`${testPrefix}__WatchButton`} />
          {trailer && (
            <Button
              testID={`${testPrefix}__TrailerButton`}
              variant="secondary"
              onPress={() => moveToPlayer(trailer)}
              outerContainerStyles={{ flexShrink: 1, marginRight: isRefused ? 16 : 0 }}
              containerStyle={{ paddingHorizontal: isTablet ? 40 : 20 }}
            >
              {t('common.trailer')}
            </Button>
          )}
          {isRefused && (
            <StyledText style={{ flexShrink: 1, alignSelf: 'center' }}>
              {t('permission.notInRegion')}
            </StyledText>
          )}
        </View>
      )}
      <View style={isTablet ? looks.tabletAbout : looks.about}>
        {hasText && (
          <View style={isTablet && { width: isLandscape ? '60%' : '50%', paddingRight: 30 }}>
            {isTablet && progress}
            <Description content={asset.description} />
          </View>
        )}
        {isAnonymous ? (
          <View style={{ marginTop: isTablet ? 0 : 20, marginBottom: 15 }}>
            <ShareButton testID={`${actionPrefix}__ShareButton`} asset={asset} />
          </View>
        ) : (
          <ActionButtons prefixTestID={actionPrefix} asset={asset} />
        )}
      </View>
      {isLoadingRecommendation && !isRecommendationLate ? (
        <ScreenLoader loaderSize="large" />
      ) : (
        <AssetDetailsTabs asset={asset} recommendationAssets={recommendationData?.assets} {...seasonChoice} />
      )}
    </ScrollViewRef>
  );
}
