/*
 * Draws the top of a details page: picture, shade, menu background, back button and then the
 * texts, stacked in that order so that the later ones lie above the picture. The device decides
 * the picture's shape and the least height. When the picture is missing or fails to load, the hero
 * shrinks and its background colour shows under the shade.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AssetTitle } from '@/catalogue/metadata/AssetTitle';
import { getShade } from '@/catalogue/metadata/getShade';
import { LiveMetadata } from '@/catalogue/metadata/LiveMetadata';
import { MenuBackground } from '@/catalogue/metadata/MenuBackground';
import { TagMetadata } from '@/catalogue/metadata/TagMetadata';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { useIsTablet } from '@/platform/device';
import { Image } from '@/ui/common/Image';
import { PageBackButton } from '@/ui/frames/PageBackButton';
import { useTheme } from '@/ui/theme/useTheme';
import { DETAILS_MARGIN } from './detailsMargin';

interface DetailsHeroProps {
  asset: Asset;
  testPrefix: string;
  /** Below the title. */
  children?: ReactNode;
}

/**
 * The texts sit at the foot of the hero, and the height they don't need stays free above them.
 */
const looks = {
  hero: { justifyContent: 'flex-end', overflow: 'hidden' },
  content: { paddingHorizontal: DETAILS_MARGIN },
} as const;

export function DetailsHero({ asset, testPrefix, children }: DetailsHeroProps) {
  const isTablet = useIsTablet();
  // Used for the tablet's height. At 1280 by 800 the width gives about 723 and the height 560, so
  // 560 counts; upright, at 800 by 1280, it is about 452 against 896, so the width decides.
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const theme = useTheme();
  // Holds the address that failed instead of a flag: when the asset brings another picture, the
  // comparison below no longer matches and the new one is tried without a reset.
  const [failedUrl, setFailedUrl] = useState<string>();
  const [type, size] = isTablet ? [ImageType.jumbotron, '1280x720'] : [ImageType.square, '512x512'];
  const image = getAssetImageWithType(asset, type);
  const url = image?.url === failedUrl ? undefined : image?.url;
  // On its side a tablet would show nothing but the picture.
  const pictureHeight = isTablet ? Math.min(width / 1.77, height * 0.7) : 400;

  return (
    <View
      style={[
        looks.hero,
        {
          minHeight: url ? pictureHeight : 240,
          // A long title ends below the arrow.
          paddingTop: top + 56,
          backgroundColor: theme?.colors.white10,
        },
      ]}
    >
      {url && (
        <Image
          source={{ uri: `${url}_${size}` }}
          onError={() => setFailedUrl(url)}
          contentFit="cover"
          contentPosition="top"
          style={StyleSheet.absoluteFill}
        />
      )}
      <LinearGradient {...getShade(theme)} style={StyleSheet.absoluteFill} />
      <MenuBackground stickedToTop />
      <PageBackButton testID={`${testPrefix}__BackButton`} />
      <View style={looks.content}>
        <AssetTitle asset={asset} />
        <TagMetadata asset={asset} />
        <LiveMetadata asset={asset} />
        {children}
      </View>
    </View>
  );
}
