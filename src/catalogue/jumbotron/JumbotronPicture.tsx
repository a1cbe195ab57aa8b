import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { Dimensions, StyleSheet } from 'react-native';
import { getGradientColor } from '@/catalogue/metadata/getGradientColor';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { device } from '@/platform/device';
import { Image } from '@/ui/common/Image';
import { createStyles, useTheme } from '@/ui/theme/useTheme';

const { isTablet } = device;

export const PHONE_HEIGHT = Dimensions.get('window').height * 0.8;
/** Room for the page's menu above the picture. */
const PHONE_PICTURE_TOP = 50;
const PHONE_PICTURE_MAX_HEIGHT = 620;

const atBottom = (height: number) => ({ position: 'absolute', bottom: 0, width: '100%', height }) as const;
const top = { x: 0, y: 0 };
const bottom = { x: 0, y: 1 };

const looks = createStyles({
  picture: {
    ...(isTablet
      ? StyleSheet.absoluteFill
      : atBottom(Math.min(PHONE_HEIGHT - PHONE_PICTURE_TOP, PHONE_PICTURE_MAX_HEIGHT))),
    backgroundColor: 'transparent',
  },
});

/** Where the picture goes over into the page; each runs from clear to the page's colour. */
const shades: Omit<LinearGradientProps, 'colors'>[] = isTablet
  ? [
      { start: { x: 1, y: 0 }, end: top, style: StyleSheet.absoluteFill },
      { start: top, end: bottom, style: atBottom(120) },
    ]
  : [
      { start: top, end: bottom, style: atBottom(420) },
      // Keeps the menu readable.
      {
        start: bottom,
        end: top,
        locations: [0.2, 0.6, 1],
        style: { position: 'absolute', top: 0, width: '100%', height: 250 },
      },
    ];

export function JumbotronPicture({ asset }: { asset: Asset }) {
  const colors = getGradientColor(useTheme());
  const picture = getAssetImageWithType(asset, isTablet ? ImageType.jumbotron : ImageType.backgroundCentred);
  return (
    <>
      {picture && (
        <Image source={{ uri: `${picture.url}_1280x720` }} contentFit="cover" style={looks.picture} />
      )}
      {shades.map((shade, index) => (
        <LinearGradient key={index} colors={colors} {...shade} />
      ))}
    </>
  );
}
