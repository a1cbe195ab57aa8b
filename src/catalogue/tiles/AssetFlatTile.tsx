import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View } from 'react-native';
import { type Asset, AssetType } from '@/common/asset';
import { toHoursMinutes } from '@/common/timeFormats';
import { Image } from '@/ui/common/Image';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { imageStyles } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { LiveBadge } from './LiveBadge';

interface AssetFlatTileProps {
  asset?: Asset;
  onTilePress?: (asset: Asset) => void;
  /** The picture's address. */
  image?: string;
  testID?: string;
}

const styles = (theme: AppTheme | undefined) => {
  const borderRadius = Number(theme?.global.radius) || 0;
  return createStyles({
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    pressed: { opacity: 0.5 },
    pictureBox: { borderRadius, overflow: 'hidden' },
    texts: { flex: 1, gap: 4 },
    name: { fontSize: 15, lineHeight: 20 },
    details: { fontSize: 13, lineHeight: 18, color: theme?.colors.white60 },
  });
};

/** A title as a row of a list. */
export const AssetFlatTile = memo(function AssetFlatTile({
  asset,
  onTilePress,
  image,
  testID,
}: AssetFlatTileProps) {
  const looks = useThemedStyles(styles);
  const { t } = useTranslation();
  if (!asset) return null;

  const { name, type, genres, duration } = asset;
  const [genre] = genres ?? [];
  const hasLength = type !== AssetType.SHOW && type !== AssetType.SEASON;
  const details = [genre && t(`genre.${genre}`, genre), hasLength && duration && toHoursMinutes(duration)];

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      testID={testID}
      onPress={() => onTilePress?.(asset)}
      style={({ pressed }) => [looks.row, pressed && looks.pressed]}
    >
      <View style={looks.pictureBox}>
        <Image source={image ? { uri: image } : undefined} style={imageStyles} />
        <LiveBadge asset={asset} />
      </View>
      <View style={looks.texts}>
        <StyledText weight="medium" numberOfLines={2} style={looks.name}>
          {name}
        </StyledText>
        <StyledText numberOfLines={1} style={looks.details}>
          {details.filter(Boolean).join(' • ')}
        </StyledText>
      </View>
    </Pressable>
  );
});
