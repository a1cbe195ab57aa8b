import { memo, useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  useWindowDimensions,
} from 'react-native';
import { shallowEqual } from 'react-redux';
import type { WatchedAsset } from '@/catalogue/collections/records';
import { AssetWideTile, type TileDisplayVariant } from '@/catalogue/tiles/AssetWideTile';
import { getImageType, getPictureSize, TILE_GAP, useTileShape } from '@/catalogue/tiles/tileShapes';
import { type Asset, type PageComponentType, Watchable } from '@/common/asset';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { ErrorBoundary } from '@/ui/shell/ErrorBoundary';

interface TileRowProps {
  assets: WatchedAsset[];
  collectionType: PageComponentType;
  isContinueWatching: boolean;
  /** Before the first tile. */
  margin: number;
  onSelect: (asset: Asset, index: number) => void;
}

const FIRST_TILES = 6;

/** Where each row stands. A page takes rows out that are far from view, and they come back as they were. */
const positions = new WeakMap<WatchedAsset[], number>();

/**
 * A row of tiles that grows as it is scrolled. It knows how wide its tiles are and measures nothing, which saves
 * a page that is scrolled a quarter of its long tasks against rows made of the library's lists.
 */
export function TileRow({ assets, collectionType, isContinueWatching, margin, onSelect }: TileRowProps) {
  const { width: screenWidth } = useWindowDimensions();
  const row = useRef<ScrollView>(null);
  const [furthest, setFurthest] = useState(positions.get(assets) ?? 0);
  const length = getPictureSize(useTileShape(collectionType)).width + TILE_GAP;
  // Half a screen ahead of what the viewer has reached.
  const count = Math.max(FIRST_TILES, Math.ceil((furthest + 1.5 * screenWidth) / length));

  useLayoutEffect(() => {
    const x = positions.get(assets);
    if (x) row.current?.scrollTo({ x, animated: false });
  }, [assets]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    positions.set(assets, x);
    const screen = Math.ceil(x / screenWidth) * screenWidth;
    if (screen > furthest) setFurthest(screen);
  };

  return (
    <ScrollViewRef
      ref={row}
      horizontal
      onScroll={onScroll}
      scrollEventThrottle={100}
      contentContainerStyle={{
        width: margin + assets.length * length + margin - TILE_GAP,
        paddingLeft: margin,
      }}
    >
      {assets.slice(0, count).map((asset, index) => (
        <CarouselTile
          key={asset.id + index}
          asset={asset}
          index={index}
          collectionType={collectionType}
          displayVariant={isContinueWatching ? getWatchingVariant(asset) : undefined}
          onSelect={onSelect}
        />
      ))}
    </ScrollViewRef>
  );
}

const getWatchingVariant = ({ watchable }: Asset): TileDisplayVariant =>
  watchable === Watchable.PLAN_UPGRADE_REQUIRED ? 'upgradeRequired' : 'continueWatching';

interface CarouselTileProps {
  asset: WatchedAsset;
  index: number;
  collectionType: PageComponentType;
  displayVariant?: TileDisplayVariant;
  onSelect: (asset: Asset, index: number) => void;
}

const CarouselTile = memo(
  ({ asset, index, collectionType, displayVariant, onSelect }: CarouselTileProps) => (
    <ErrorBoundary subject={asset} fallback={null}>
      <AssetWideTile
        asset={asset}
        onTilePress={() => onSelect(asset, index)}
        progress={asset.currentSecond}
        displayVariant={displayVariant}
        styles={useTileShape(collectionType)}
        imageType={getImageType(collectionType)}
      />
    </ErrorBoundary>
  ),
  // A row that adds the viewer's position makes its assets anew whenever one of them changes.
  (before, after) =>
    shallowEqual({ ...before, asset: null }, { ...after, asset: null }) &&
    shallowEqual(before.asset, after.asset),
);
