/*
 * Draws a title as a list row: picture, name, one line of details and whatever the caller adds at
 * the end. The details are gathered as a list in which parts that don't apply are falsy; these are
 * dropped, and the rest serve both the visible line and the hint for screen readers. The caller's
 * children stand beside the pressable part, not in it, so their presses stay their own and
 * disabling the tile doesn't disable them.
 */
import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { type Asset, AssetType } from '@/common/asset';
import { toHoursMinutes } from '@/common/timeFormats';
import { Image } from '@/ui/common/Image';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { imageStyles } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { LiveBadge } from './LiveBadge';
import { FLAT_TILE_GAP, useFlatTiles } from './tileShapes';
import { useTileLabel } from './useTileLabel';

interface AssetFlatTileProps {
  /**
   * Without an asset the row draws nothing at all, children included.
   */
  asset?: Asset;
  /**
   * Gets the asset back, so one handler can serve a whole list. Without it a press does nothing.
   */
  onTilePress?: (asset: Asset) => void;
  /** The picture's address. */
  image?: string;
  testID: string;
  /** Pale, and out of reach. */
  disabled?: boolean;
  /** A press plays the title. */
  shouldDisplayPlayIconOverImage?: boolean;
  /** Of a show. */
  downloadedEpisodesCount?: number;
  /** What else can be done with the title, at the end of the row. */
  children?: ReactNode;
}

const styles = (theme: AppTheme | undefined) => {
  // A theme that isn't there yet, or has no radius, gives NaN and so square corners.
  const borderRadius = Number(theme?.global.radius) || 0;
  return createStyles({
    row: { flexDirection: 'row', alignItems: 'center', gap: FLAT_TILE_GAP },
    main: { flex: 1 },
    pale: { opacity: 0.5 },
    pictureBox: { borderRadius, overflow: 'hidden' },
    darkPicture: { opacity: 0.4 },
    play: { alignItems: 'center', justifyContent: 'center' },
    texts: { flex: 1, gap: 4 },
    name: { fontSize: 15, lineHeight: 20 },
    details: { fontSize: 13, lineHeight: 18, color: theme?.colors.white60, textTransform: 'capitalize' },
  });
};

/** A title as a row of a list. */
export const AssetFlatTile = memo(function AssetFlatTile({
  asset,
  onTilePress,
  image,
  testID,
  disabled,
  shouldDisplayPlayIconOverImage,
  downloadedEpisodesCount,
  children,
}: AssetFlatTileProps) {
  const looks = useThemedStyles(styles);
  const { width } = useFlatTiles();
  const { t } = useTranslation();
  // Only a tile with the play icon is announced as one to watch.
  const label = useTileLabel(asset, { press: shouldDisplayPlayIconOverImage ? 'watch' : undefined });
  // Has to stay below the hooks: React needs the same hooks in the same order in each render, also
  // when the asset comes or goes.
  if (!asset) return null;

  const { name, type, genres, duration } = asset;
  // Only the first genre is shown; a missing list gives none.
  const [genre] = genres ?? [];
  // Shows and seasons leave out their duration.
  const hasLength = type !== AssetType.SHOW && type !== AssetType.SEASON;
  // A show with 3 downloads starts with "3 episodes", and a count of 0 is dropped by the filter
  // below. A genre without a translation appears under its own name, which is passed as the
  // default text.
  const texts = [
    type === AssetType.SHOW && downloadedEpisodesCount && `${downloadedEpisodesCount} episodes`,
    genre && t(`genre.${genre}`, genre),
    hasLength && duration && toHoursMinutes(duration),
  ];
  const details = texts.filter(Boolean);

  return (
    <View style={[looks.row, { width }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={details.join(', ')}
        testID={testID}
        disabled={disabled}
        onPress={() => onTilePress?.(asset)}
        style={({ pressed }) => [looks.row, looks.main, (pressed || disabled) && looks.pale]}
      >
        <View style={looks.pictureBox}>
          <Image
            source={image ? { uri: image } : undefined}
            style={[imageStyles, shouldDisplayPlayIconOverImage && looks.darkPicture]}
          />
          {shouldDisplayPlayIconOverImage && (
            <View style={[StyleSheet.absoluteFill, looks.play]}>
              <Icon name="Play" width={36} height={30} />
            </View>
          )}
          <LiveBadge asset={asset} />
        </View>
        <View style={looks.texts}>
          <StyledText weight="medium" numberOfLines={2} style={looks.name}>
            {name}
          </StyledText>
          <StyledText numberOfLines={1} style={looks.details}>
            {details.join(' • ')}
          </StyledText>
        </View>
      </Pressable>
      {children}
    </View>
  );
});
