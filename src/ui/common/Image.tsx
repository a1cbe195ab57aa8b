/*
 * Draws a picture on a dark ground, and swaps it for a box with its label when there is no address
 * to load or once loading has failed. The failure stays in state for as long as the component is
 * mounted, so another `source` doesn't undo it. Without a label there is nothing to swap to, and
 * the picture stays.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '@/platform/picture';
import type { PictureProps } from '@/platform/picture/types';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

export interface ImageProps extends PictureProps {
  /** Shown in place of a picture that is missing or fails to load. */
  label?: string;
  /**
   * Goes on the box around the label, not on its text, and wins over `style`.
   */
  labelStyle?: StyleProp<ViewStyle>;
  labelLines?: number;
}

const MAX_LABEL_LENGTH = 50;

/**
 * The dots count towards the limit: 60 characters become 47 and three dots, while a label of
 * exactly 50 stays whole.
 */
const shorten = (label: string) =>
  label.length > MAX_LABEL_LENGTH ? `${label.slice(0, MAX_LABEL_LENGTH - 3)}...` : label;

const hasAddress = (source: PictureProps['source']) => typeof source === 'object' && !!source.uri;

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

export function Image({ label, labelStyle, labelLines, source, style, onError, ...props }: ImageProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const looks = useThemedStyles(styles);

  if (label && (hasFailed || !hasAddress(source))) {
    // The box fills its parent only where the caller gives no `style`.
    return (
      <View style={[looks.fallback, (style as StyleProp<ViewStyle>) ?? looks.filling, labelStyle]}>
        <StyledText numberOfLines={labelLines} style={looks.label}>
          {shorten(label)}
        </StyledText>
      </View>
    );
  }
  return (
    <Picture
      accessibilityLabel={label ?? ''}
      {...props}
      source={source}
      style={[looks.image, style]}
      onError={() => {
        setHasFailed(true);
        onError?.();
      }}
    />
  );
}
