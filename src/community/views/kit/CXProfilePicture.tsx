/*
 * Shows a face in a box of the given size: the picture if it can be had, else the initials on the
 * primary colour. A failed load is remembered by its address, and the choice between the two is
 * made anew at each render. What was chosen is wrapped in a button only if there is a handler for
 * the tap.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '@/platform/picture';
import { TouchArea } from '@/platform/touchArea';
import { STYLES } from '../../client/theme';
import { pressedLook } from './CXButton';
import { CXText } from './CXText';
import type { CXProfilePictureProps } from './props';

const look = (size: number) =>
  ({
    alignItems: 'center',
    justifyContent: 'center',
    width: size,
    height: size,
    borderRadius: 25,
    overflow: 'hidden',
    backgroundColor: STYLES.$COLORS.PRIMARY,
  }) as const;

/** The initials also stand in for a picture that doesn't load. */
export function CXProfilePicture({
  imageUrl,
  fallbackText,
  size = 48,
  onTap,
  profilePictureStyle,
  fallbackTextBoxStyle,
}: CXProfilePictureProps) {
  // Keeps the address and not a flag: after a.png has failed, an imageUrl of b.png differs from it
  // and is tried at once, with no reset.
  const [failedUrl, setFailedUrl] = useState<string>();
  const shown =
    imageUrl && imageUrl !== failedUrl ? (
      <Picture
        source={{ uri: imageUrl }}
        style={[look(size), profilePictureStyle]}
        onError={() => setFailedUrl(imageUrl)}
      />
    ) : (
      <View style={[look(size), fallbackTextBoxStyle as StyleProp<ViewStyle>]}>
        <CXText
          selectable={false}
          {...fallbackText}
          textStyle={[
            {
              color: STYLES.$COLORS.WHITE,
              fontSize: 20,
              fontFamily: STYLES.$FONT_TYPES.MEDIUM,
              fontWeight: STYLES.$FONT_WEIGHT.MEDIUM,
            },
            fallbackText?.textStyle,
          ]}
        />
      </View>
    );
  // Without a handler, screen readers shouldn't hear of a button.
  if (!onTap) return shown;
  return (
    <TouchArea
      accessibilityRole="button"
      testID="Member__PictureButton"
      onPress={() => onTap()}
      style={({ pressed }) => pressed && pressedLook}
    >
      {shown}
    </TouchArea>
  );
}
