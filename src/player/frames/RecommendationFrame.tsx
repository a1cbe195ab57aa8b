/*
 * Offers other titles at the end of a film, with buttons for watching the credits or leaving the
 * player. The titles are fetched for the given asset when the frame mounts, and nothing is drawn
 * until they arrive. If the request fails or brings no titles, the frame asks its parent to hide
 * it through the same callback that the credits button uses.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { RecommendationCarousel } from '@/catalogue/carousels/RecommendationCarousel';
import { useAssetRecommendation } from '@/catalogue/recommendation/useAssetRecommendation';
import { TILE_MARGIN } from '@/catalogue/tiles/tileShapes';
import { SIDE_MARGIN } from '@/player/controls/sideMargin';
import { useLeavePlayer } from '@/player/screen/useLeavePlayer';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { commonStyles } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { EndingScene } from './EndingScene';

interface RecommendationFrameProps {
  /**
   * The title that has just been watched; the recommendations are looked up by it.
   */
  assetId: string;
  /**
   * Called on a press of "Watch credits" and also without any press, when there is nothing to
   * recommend.
   */
  onHide: () => void;
}

/**
 * The title is indented by the tiles' own margin to line up with them. The negative margin takes
 * back SIDE_MARGIN on the right, so the carousel can run on to the edge.
 */
const style = createStyles({
  block: { width: '100%' },
  title: { marginLeft: TILE_MARGIN, fontSize: 20, lineHeight: 28 },
  toTheEdge: { marginRight: -SIDE_MARGIN },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 16 },
});

export function RecommendationFrame({ assetId, onHide }: RecommendationFrameProps) {
  const { t } = useTranslation();
  // Used twice: the carousel gets it to run before it moves to a chosen title, and the home button
  // calls it directly.
  const leavePlayer = useLeavePlayer();
  const { iconPrimary } = useThemedStyles(commonStyles);
  const { recommendationData, recommendationDataError } = useAssetRecommendation(assetId);
  const assets = recommendationData?.assets;
  // False while the answer is still awaited, as there is neither data nor an error. An empty list
  // and an error both make it true.
  const hasNothing = (recommendationData && !assets?.length) || recommendationDataError !== undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: hiding once is enough
  useEffect(() => {
    if (hasNothing) onHide();
  }, [hasNothing]);

  // Keeps EndingScene unmounted while loading, so the player's controls stay usable until there is
  // something to show.
  if (!assets?.length) return null;
  return (
    <EndingScene>
      <View testID="RecommendationFrame" style={style.block}>
        <StyledText weight="bold" style={style.title}>
          {t('player.recommendationOverlay.watchMoreLikeThis')}
        </StyledText>
        <View style={style.toTheEdge}>
          <RecommendationCarousel recommendationAssets={assets} onBeforeMoveToAsset={leavePlayer} />
        </View>
        <View style={style.row}>
          <Button
            variant="secondary"
            enablePressOffline
            testID="RecommendationFrame__WatchCredits"
            onPress={onHide}
          >
            {t('player.watchCredits')}
          </Button>
          <Button
            icon={<Icon name="BackArrow" width={18} color={iconPrimary.color} />}
            enablePressOffline
            testID="RecommendationFrame__GoHome"
            onPress={leavePlayer}
          >
            {t('common.goHome')}
          </Button>
        </View>
      </View>
    </EndingScene>
  );
}
