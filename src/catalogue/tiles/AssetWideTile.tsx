/*
 * Draws a carousel tile: a picture with an optional round mark in its middle, a live badge and a
 * progress bar below. The display variant steers the mark, the name's place and the action told to
 * screen readers, while the shape passed in gives the size. What a press does is left to the
 * caller, whatever the variant.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { type Asset, getAssetImageWithType, type ImageType } from '@/common/asset';
import { Image } from '@/ui/common/Image';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/useTheme';
import { getAssetImage } from './getAssetImage';
import { LiveBadge } from './LiveBadge';
import { ProgressBar } from './ProgressBar';
import { getPictureSize, TILE_GAP, type TileShape } from './tileShapes';
import { useTileLabel } from './useTileLabel';

export type TileDisplayVariant = 'continueWatching' | 'upgradeRequired';

interface AssetWideTileProps {
  asset: Asset;
  /**
   * A new function in each render of the parent undoes the memo around the tile.
   */
  onTilePress: () => void;
  /** Seconds watched. */
  progress?: number;
  /**
   * Left out, the tile is a plain picture without a mark.
   */
  displayVariant?: TileDisplayVariant;
  styles: TileShape;
  imageType: ImageType;
}

const LINES_ABOVE_MARK = 3;

/**
 * The mark has no offsets, so the centring of the picture box puts it in the middle. Its radius is
 * half its side of 50, which makes it a circle.
 */
const looks = {
  pictureBox: { alignItems: 'center', justifyContent: 'center', borderRadius: 8, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  /** In place of a picture, above the mark. */
  name: { alignItems: 'flex-start', paddingTop: 6 },
  mark: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  playMark: { borderWidth: 2, borderColor: 'white' },
} as const;

export const AssetWideTile = memo(function AssetWideTile({
  asset,
  onTilePress,
  progress,
  displayVariant,
  styles,
  imageType,
}: AssetWideTileProps) {
  const backgroundColor = useTheme()?.colors.white10;
  const size = getPictureSize(styles);
  // May be missing: the picture then gets no source and has only the asset's name to go by.
  const url = getAssetImageWithType(asset, imageType)?.url;
  const isLocked = displayVariant === 'upgradeRequired';
  const press = isLocked ? 'upgradeToWatch' : 'watch';
  // The action is named only when there is a variant, but the progress is passed in either case.
  const label = useTileLabel(asset, { press: displayVariant && press, progress });

  // The bar's condition turns the number into a boolean first: a bare 0 would be rendered as text
  // outside a text element, which React Native doesn't allow.
  return (
    <Pressable
      testID="Carousel__AssetTile"
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onTilePress}
      style={({ pressed }) => ({
        width: size.width,
        marginRight: TILE_GAP,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <View style={[looks.pictureBox, size, { backgroundColor }]}>
        <Image
          source={url ? { uri: getAssetImage(url, imageType) } : undefined}
          label={asset.name}
          labelStyle={displayVariant && looks.name}
          labelLines={displayVariant && LINES_ABOVE_MARK}
          style={[looks.picture, isLocked && { opacity: 0.6 }]}
        />
        {displayVariant && (
          <View style={[looks.mark, !isLocked && looks.playMark]}>
            <Icon name={isLocked ? 'Crown' : 'Play'} width={36} />
          </View>
        )}
        <LiveBadge asset={asset} />
      </View>
      {!!progress && progress > 0 && (
        <ProgressBar type="poster" duration={asset.duration} progress={progress} />
      )}
    </Pressable>
  );
});
