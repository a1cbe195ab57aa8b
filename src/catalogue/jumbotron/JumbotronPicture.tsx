import { LinearGradient } from 'expo-linear-gradient';
import { Dimensions, StyleSheet } from 'react-native';
import { lruMemoize } from 'reselect';
import { getShade } from '@/catalogue/metadata/getShade';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { useIsTablet } from '@/platform/device';
import { Image } from '@/ui/common/Image';
import { useTheme } from '@/ui/theme/useTheme';

/** Room for the page's menu above the picture. */
const PHONE_PICTURE_TOP = 50;

const band = { position: 'absolute', width: '100%' } as const;
// A point beyond the picture, whose edges seldom lie on whole pixels.
const atBottom = (height: number) => ({ ...band, bottom: -1, height });
const top = { x: 0, y: 0 };
const bottom = { x: 0, y: 1 };

/** Measures the window only when the layout changes: a phone that a film turns on its side keeps the page below. */
export const getPictureLooks = lruMemoize((isTablet: boolean) => {
  const phoneHeight = Dimensions.get('window').height * 0.8;
  const phonePictureHeight = Math.min(phoneHeight - PHONE_PICTURE_TOP, 620);
  const atTop = { ...band, ...(isTablet ? { top: -1 } : { bottom: phonePictureHeight - 199 }), height: 200 };
  return {
    phoneHeight,
    picture: {
      ...(isTablet ? StyleSheet.absoluteFill : { ...band, bottom: 0, height: phonePictureHeight }),
      backgroundColor: 'transparent',
    },
    /**
     * Where the picture goes over into the page; each runs from clear to the page's colour. The title, light as a rule,
     * stands on them: the picture may be light too.
     */
    shades: [
      ...(isTablet
        ? [
            { from: 0.25, to: 0.75, start: { x: 1, y: 0 }, end: top, style: StyleSheet.absoluteFill },
            { start: top, end: bottom, style: atBottom(120) },
          ]
        : [
            {
              from: 0.1,
              to: 0.75,
              start: top,
              end: bottom,
              style: atBottom(Math.min(phonePictureHeight * 0.8, 420)),
            },
          ]),
      { from: 0.4, start: bottom, end: top, style: atTop },
    ],
  };
});

export function JumbotronPicture({ asset }: { asset: Asset }) {
  const theme = useTheme();
  const isTablet = useIsTablet();
  const looks = getPictureLooks(isTablet);
  const picture = getAssetImageWithType(asset, isTablet ? ImageType.jumbotron : ImageType.backgroundCentred);
  return (
    <>
      {picture && (
        <Image source={{ uri: `${picture.url}_1280x720` }} contentFit="cover" style={looks.picture} />
      )}
      {looks.shades.map(({ from, to, ...place }, index) => (
        <LinearGradient key={index} {...getShade(theme, from, to)} {...place} />
      ))}
    </>
  );
}
