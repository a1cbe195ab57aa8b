import type { ImageStyle, StyleProp } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAppName, selectCompanyLogo } from '@/core/settings/selectors';
import { Image, type ImageProps } from './Image';

interface LogoProps extends Omit<ImageProps, 'source' | 'style'> {
  /** Replaces the logo's own size and place. */
  style?: StyleProp<ImageStyle>;
}

const looks = {
  clear: { backgroundColor: 'transparent' },
  box: { alignSelf: 'center', width: 140, height: 60, marginBottom: 50 },
} as const;

/** The service's own. */
export function Logo({ style = looks.box, ...props }: LogoProps) {
  const address = useSelector(selectCompanyLogo);
  const appName = useSelector(selectAppName);
  return (
    <Image
      label={appName}
      contentFit="contain"
      {...props}
      source={{ uri: address }}
      style={[looks.clear, style]}
    />
  );
}
