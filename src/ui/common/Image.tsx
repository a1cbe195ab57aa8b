import { Image as ExpoImage, type ImageProps as ExpoImageProps } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

export interface ImageProps extends ExpoImageProps {
  /** Shown in place of a picture that is missing or fails to load. */
  label?: string;
  labelStyle?: StyleProp<ViewStyle>;
}

const MAX_LABEL_LENGTH = 50;
const FADE_MS = 180;

const shorten = (label: string) =>
  label.length > MAX_LABEL_LENGTH ? `${label.slice(0, MAX_LABEL_LENGTH - 3)}...` : label;

const hasAddress = (source: ExpoImageProps['source']) =>
  typeof source === 'object' && source !== null && 'uri' in source
    ? !!source.uri
    : typeof source === 'string';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    image: { backgroundColor: '#292929' },
    fallback: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 8,
      overflow: 'hidden',
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: '#292929',
    },
    filling: { width: '100%', height: '100%' },
    label: {
      flexShrink: 1,
      fontFamily: theme?.fonts.medium.fontFamily,
      fontSize: 11,
      lineHeight: 17,
      textAlign: 'center',
    },
  });

export function Image({ label, labelStyle, source, style, onError, ...props }: ImageProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const looks = useThemedStyles(styles);

  if (label && (hasFailed || !hasAddress(source))) {
    return (
      <View style={[looks.fallback, (style as StyleProp<ViewStyle>) ?? looks.filling, labelStyle]}>
        <StyledText style={looks.label}>{shorten(label)}</StyledText>
      </View>
    );
  }
  return (
    <ExpoImage
      accessibilityLabel={label ?? ''}
      transition={FADE_MS}
      {...props}
      source={source}
      style={[looks.image, style]}
      onError={(error) => {
        setHasFailed(true);
        onError?.(error);
      }}
    />
  );
}
