/*
 * Shows an asset's logo, or its name in bold when there is no logo or the image can't be loaded.
 */
import { useState } from 'react';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { ASSET_LOGO_ASPECT_RATIO } from '@/common/constants';
import { BUTTON_HEIGHT } from '@/ui/buttons/Button';
import { Image } from '@/ui/common/Image';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

/**
 * The margin above the name centres its line of 28 within a button's height: a height of 48 would
 * give 10.
 */
const style = createStyles({
  logo: {
    width: 150,
    maxWidth: '100%',
    aspectRatio: ASSET_LOGO_ASPECT_RATIO,
    marginBottom: 15,
    backgroundColor: 'transparent',
  },
  // Level with the arrow beside it.
  name: { fontSize: 18, lineHeight: 28, marginTop: (BUTTON_HEIGHT - 28) / 2, marginBottom: 3 },
});

export function TopBarLogo({ asset }: { asset?: Asset }) {
  // Set by the image's onError; the next render then takes the branch with the name.
  const [hasFailed, setHasFailed] = useState(false);
  const url = getAssetImageWithType(asset, ImageType.logo)?.url;

  // An episode without its show arrives here as no asset, and leaves the place empty.
  if (!asset) return null;
  if (!url || hasFailed) {
    return (
      <StyledText weight="bold" numberOfLines={1} style={style.name}>
        {asset.name}
      </StyledText>
    );
  }
  return (
    <Image
      source={{ uri: `${url}_588x249` }}
      accessibilityLabel={asset.name}
      contentFit="contain"
      contentPosition="left"
      style={style.logo}
      onError={() => setHasFailed(true)}
    />
  );
}
