import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AssetTitle } from '@/catalogue/metadata/AssetTitle';
import { getGradientColor } from '@/catalogue/metadata/getGradientColor';
import { LiveMetadata } from '@/catalogue/metadata/LiveMetadata';
import { MenuBackground } from '@/catalogue/metadata/MenuBackground';
import { TagMetadata } from '@/catalogue/metadata/TagMetadata';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { device } from '@/platform/device';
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

const { isTablet } = device;
const picture = isTablet
  ? { type: ImageType.jumbotron, size: '1280x720' }
  : { type: ImageType.square, size: '512x512' };

const looks = {
  hero: { justifyContent: 'flex-end', overflow: 'hidden' },
  withoutPicture: { minHeight: 240, paddingTop: 72 },
  content: { paddingHorizontal: DETAILS_MARGIN },
} as const;

export function DetailsHero({ asset, testPrefix, children }: DetailsHeroProps) {
  const { height } = useWindowDimensions();
  const theme = useTheme();
  const [clear, , opaque] = getGradientColor(theme);
  const [failedUrl, setFailedUrl] = useState<string>();
  const image = getAssetImageWithType(asset, picture.type);
  const url = image?.url === failedUrl ? undefined : image?.url;
  // On its side a tablet would show nothing but the picture, or on phones' systems a narrower one.
  const pictureSize = isTablet
    ? { aspectRatio: 1.77, maxHeight: height * 0.7, minWidth: '100%' as const }
    : { minHeight: 400 };

  return (
    <View
      style={[
        looks.hero,
        url ? pictureSize : looks.withoutPicture,
        { backgroundColor: theme?.colors.white10 },
      ]}
    >
      {url && (
        <Image
          source={{ uri: `${url}_${picture.size}` }}
          onError={() => setFailedUrl(url)}
          contentFit="cover"
          contentPosition="top"
          style={StyleSheet.absoluteFill}
        />
      )}
      <LinearGradient colors={[clear, opaque]} style={StyleSheet.absoluteFill} />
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
