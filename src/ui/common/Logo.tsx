/*
 * Shows the logo whose address the settings hold, fitted whole into its box, or the app's name
 * when there is no address or the picture fails to load.
 */
import { useState } from 'react';
import type { ImageStyle, StyleProp, TextStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAppName, selectCompanyLogo } from '@/core/settings/selectors';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface LogoProps extends Omit<PictureProps, 'source' | 'style'> {
  /** Replaces the logo's own size and place. */
  style?: StyleProp<ImageStyle>;
}

/**
 * `name` is laid over the box's or the caller's style, and its `auto` sizes undo a fixed width and
 * height there.
 */
const looks = createStyles({
  box: { alignSelf: 'center', width: 140, height: 60, marginBottom: 50 },
  name: { flexShrink: 1, width: 'auto', height: 'auto', fontSize: 20, lineHeight: 30 },
});

/** The service's own; its name, where it has none. */
export function Logo({ style = looks.box, ...props }: LogoProps) {
  const address = useSelector(selectCompanyLogo);
  const appName = useSelector(selectAppName);
  // Holds the address that failed instead of a mere flag, so that a new one from the settings gets
  // its own try.
  const [failedAddress, setFailedAddress] = useState<string>();

  if (!address || address === failedAddress) {
    return (
      <StyledText weight="bold" numberOfLines={1} style={[style as StyleProp<TextStyle>, looks.name]}>
        {appName}
      </StyledText>
    );
  }
  return (
    <Picture
      accessibilityLabel={appName}
      contentFit="contain"
      {...props}
      source={{ uri: address }}
      style={style}
      onError={() => setFailedAddress(address)}
    />
  );
}
