/*
 * An asset's title is shown as its logo, or as its name in bold where there is no logo to show.
 * The screen's kind and the caller's wish pick the shape of the logo, and a failed download is
 * kept in state, which switches the next render to the name. Either way it is a heading, of level
 * 2 in a row and level 1 otherwise.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { ASSET_LOGO_ASPECT_RATIO, ASSET_LOGO_PERCENTAGE_WITH } from '@/common/constants';
import { useIsTablet } from '@/platform/device';
import { Image, type ImageProps } from '@/ui/common/Image';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface AssetTitleProps extends Omit<ImageProps, 'source' | 'label' | 'labelStyle' | 'style'> {
  asset: Asset;
  /** For a title in the middle of a phone's screen. */
  shouldGetCenteredLogo?: boolean;
  /** One of a page's rows; else its heading. */
  isRow?: boolean;
}

const styles = (theme: AppTheme | undefined, isTablet: boolean) => {
  // On a tablet the share of the width is divided by 1.5: 60 would become 40%. `as const` keeps
  // the type a percentage, which a style's width asks for, and not any string.
  const width = `${isTablet ? ASSET_LOGO_PERCENTAGE_WITH / 1.5 : ASSET_LOGO_PERCENTAGE_WITH}%` as const;
  return createStyles({
    logo: {
      width,
      aspectRatio: ASSET_LOGO_ASPECT_RATIO,
      marginBottom: 8,
    },
    picture: { width: '100%', height: '100%', backgroundColor: 'transparent' },
    name: {
      maxWidth: isTablet ? width : '100%',
      marginBottom: 8,
      fontSize: 21,
      lineHeight: 28,
      color: theme?.colors.white100,
    },
    centred: { textAlign: 'center' },
  });
};

export function AssetTitle({ asset, shouldGetCenteredLogo, isRow, onError, ...image }: AssetTitleProps) {
  const isTablet = useIsTablet();
  const looks = useThemedStyles(styles, isTablet);
  // Holds the address that failed and not a mere flag, so another asset or another shape of logo
  // is tried without a reset.
  const [failedLogo, setFailedLogo] = useState<string>();
  // Centring is for phones; a tablet ignores the wish and asks for the ordinary logo.
  const isCentred = shouldGetCenteredLogo && !isTablet;
  const level = isRow ? 2 : 1;
  const logo = getAssetImageWithType(asset, isCentred ? ImageType.logoCentred : ImageType.logo)?.url;

  if (!logo || logo === failedLogo) {
    return (
      <StyledText
        accessibilityRole="header"
        aria-level={level}
        weight="bold"
        style={[looks.name, isCentred && looks.centred]}
      >
        {asset.name}
      </StyledText>
    );
  }
  // The caller's `image` props can replace the label and the fit, but not the source, the style or
  // the error handler, which come after them. `onError` is taken out of the props above, so that
  // the caller still hears of a failure once it is noted here.
  return (
    <View role="heading" aria-level={level} style={looks.logo}>
      <Image
        accessibilityLabel={asset.name}
        contentFit="contain"
        contentPosition={isCentred ? 'center' : 'left'}
        {...image}
        source={{ uri: `${logo}_588x249` }}
        style={looks.picture}
        onError={() => {
          setFailedLogo(logo);
          onError?.();
        }}
      />
    </View>
  );
}
