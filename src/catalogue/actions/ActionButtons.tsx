/*
 * Shows the row of actions for a title: watchlist, like, dislike, download where the title allows
 * offline access, and share. What the hooks tell of the watchlist and the rating picks each
 * button's icon, and a press sends the opposite of the present state back through the same hooks.
 * Playing a download goes to the player with the title's main content.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useMoveToPlayer } from '@/catalogue/moves/useMoveToPlayer';
import { ThumbRatingStatus } from '@/catalogue/ratings/actions';
import { WatchlistEditActionType } from '@/catalogue/watchlist/actions';
import { useWatchlistActions } from '@/catalogue/watchlist/useWatchlistActions';
import { type Asset, ContentType, getAssetContentWithType } from '@/common/asset';
import { DownloadButton } from '@/downloads/button/DownloadButton';
import { DownloadState } from '@/downloads/button/getDownloadState';
import { useIsTablet } from '@/platform/device';
import { ActionColumn, ActionLabel } from './ActionColumn';
import { ShareButton } from './ShareButton';
import { useThumbRatingActions } from './useThumbRatingActions';

interface ActionButtonsProps {
  asset: Asset;
  /**
   * Begins the test ids of the buttons: "Details" gives "Details__LikeButton".
   */
  prefixTestID: string;
}

const { LIKE, DISLIKE, NONE } = ThumbRatingStatus;

/**
 * Translation keys by download state, looked up when the button renders its label. Processing and
 * being in progress read the same to the viewer. The const assertion keeps the keys as literal
 * types instead of plain strings.
 */
const downloadLabels = {
  [DownloadState.CAN_DOWNLOAD]: 'asset.download.download',
  [DownloadState.PROCESSING]: 'asset.download.downloading',
  [DownloadState.IN_PROGRESS]: 'asset.download.downloading',
  [DownloadState.DOWNLOADED]: 'asset.download.downloaded',
} as const;

/**
 * On a tablet the row takes the room left beside the text; elsewhere it lies below, where the
 * negative margin widens it by 20 on either side. Each column has flex 1, so the columns share the
 * width evenly however long their labels are.
 */
const looks = {
  row: { flexDirection: 'row' },
  besideText: { flex: 1 },
  // Five labels need more room than the text above them leaves.
  belowText: { marginVertical: 24, marginHorizontal: -20 },
  column: { flex: 1, flexDirection: 'row', justifyContent: 'center', paddingHorizontal: 2 },
} as const;

export function ActionButtons({ asset, prefixTestID }: ActionButtonsProps) {
  const { t } = useTranslation();
  // Whether the title is on the list decides the icon, the spoken label, the test id and the
  // action together. The button is disabled while an edit is under way.
  const { isOnWatchlist, isEditingWatchlist, editInWatchlist } = useWatchlistActions(asset);
  const { assetThumbRatingStatus, editThumbRating } = useThumbRatingActions(asset);
  const moveToPlayer = useMoveToPlayer();
  // A press on the thumb that is already chosen takes the rating back: for a liked title, like
  // sends NONE, while dislike sends DISLIKE at once, without NONE in between.
  const isLiked = assetThumbRatingStatus === LIKE;
  const isDisliked = assetThumbRatingStatus === DISLIKE;

  return (
    <View style={[looks.row, useIsTablet() ? looks.besideText : looks.belowText]}>
      <View style={looks.column}>
        <ActionColumn
          testID={`${prefixTestID}__${isOnWatchlist ? 'RemoveFromWatchlist' : 'AddToWatchlist'}`}
          icon={isOnWatchlist ? 'AddedToList' : 'AddToList'}
          label={t('common.watchlist')}
          accessibilityLabel={t(isOnWatchlist ? 'common.removeFromWatchlist' : 'common.addToWatchlist')}
          disabled={isEditingWatchlist}
          onPress={() =>
            editInWatchlist(isOnWatchlist ? WatchlistEditActionType.REMOVE : WatchlistEditActionType.ADD)
          }
        />
      </View>
      <View style={looks.column}>
        <ActionColumn
          testID={`${prefixTestID}__LikeButton`}
          icon={isLiked ? 'ThumbUpFilled' : 'ThumbUp'}
          label={t('common.like')}
          accessibilityState={{ selected: isLiked }}
          onPress={() => editThumbRating(isLiked ? NONE : LIKE)}
        />
      </View>
      <View style={looks.column}>
        <ActionColumn
          testID={`${prefixTestID}__DislikeButton`}
          icon={isDisliked ? 'ThumbDownFilled' : 'ThumbDown'}
          label={t('common.dontLike')}
          accessibilityState={{ selected: isDisliked }}
          onPress={() => editThumbRating(isDisliked ? NONE : DISLIKE)}
        />
      </View>
      {asset.isOfflineAccessEnabled && (
        <DownloadButton
          asset={asset}
          prefixTestID={prefixTestID}
          onAssetPlay={() =>
            moveToPlayer({ asset, content: getAssetContentWithType(asset, ContentType.MAIN) })
          }
          renderLabel={(state) => <ActionLabel>{t(downloadLabels[state])}</ActionLabel>}
        />
      )}
      <View style={looks.column}>
        <ShareButton testID={`${prefixTestID}__ShareButton`} asset={asset} />
      </View>
    </View>
  );
}
