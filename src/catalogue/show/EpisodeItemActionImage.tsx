/*
 * Draws an episode's picture as a button, with an optional icon centred over it. The caller
 * decides what a press does, what the button is called and whether it is disabled; this component
 * only finds the picture and lays it out.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { Image } from '@/ui/common/Image';
import { useTheme } from '@/ui/theme/useTheme';

interface EpisodeItemActionImageProps {
  /** The episode. */
  asset: Asset;
  onEpisodePlay: () => void;
  disabled?: boolean;
  /**
   * Its presence also dims the picture to half, so leave it out to show the picture at full
   * strength.
   */
  icon?: ReactNode;
  accessibilityLabel?: string;
}

const PICTURE_HEIGHT = 54;

/**
 * The width follows from the height: 54 * 1.77 gives 95.58.
 */
const looks = {
  frame: { marginRight: 15 },
  picture: { width: PICTURE_HEIGHT * 1.77, height: PICTURE_HEIGHT },
  icon: { alignItems: 'center', justifyContent: 'center' },
} as const;

export function EpisodeItemActionImage({
  asset,
  onEpisodePlay,
  disabled,
  icon,
  accessibilityLabel,
}: EpisodeItemActionImageProps) {
  // Without a theme or a radius Number gives NaN, which falls back to 0.
  const borderRadius = Number(useTheme()?.global.radius) || 0;
  const url = getAssetImageWithType(asset, ImageType.child)?.url;
  return (
    <Pressable
      testID="Show__EpisodeItemPlayButton"
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onEpisodePlay}
      style={looks.frame}
    >
      <Image
        source={url ? { uri: `${url}_640x360` } : undefined}
        contentFit="cover"
        style={[looks.picture, { borderRadius }, !!icon && { opacity: 0.5 }]}
      />
      {icon && <View style={[StyleSheet.absoluteFill, looks.icon]}>{icon}</View>}
    </Pressable>
  );
}
