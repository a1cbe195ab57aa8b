/*
 * Shows either a drawn icon or an image, in one box and with the same size and tint rules. An
 * image source wins over `drawing`, so callers can spread a host's icon over a default drawing.
 */
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { ICON_PATH_VALIDATION_ERROR } from '../../client/constants';
import { themeColors } from '../../client/theme';
import type { CXIconProps } from './props';

export function CXIcon({
  drawing,
  isFilled,
  assetPath,
  iconUrl,
  color,
  width = 25,
  height = 25,
  boxFit = 'contain',
  iconStyle,
  boxStyle,
}: CXIconProps) {
  if (assetPath && iconUrl) throw new Error(ICON_PATH_VALIDATION_ERROR);

  // The tint is taken out of the style because the drawn icon wants it as a property; `color` goes
  // before it.
  const { tintColor, ...look } = StyleSheet.flatten(iconStyle) ?? {};
  const tint = color ?? tintColor;
  // With `{ drawing: 'Close', iconUrl }` this is skipped and the image is shown.
  if (drawing && !assetPath && !iconUrl) {
    return (
      <View style={boxStyle}>
        <Icon
          name={drawing}
          active={isFilled}
          width={width}
          height={height}
          color={String(tint ?? themeColors().text)}
          style={look as ViewStyle}
        />
      </View>
    );
  }
  return (
    <View style={boxStyle}>
      <Image
        source={assetPath ?? { uri: iconUrl }}
        style={[look, { width, height, resizeMode: boxFit, tintColor: tint }]}
      />
    </View>
  );
}
