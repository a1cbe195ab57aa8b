/*
 * Draws a pressable box with an icon, a text or both, and can switch between two looks by itself.
 * Each press calls `onTap` first and then, for a button that was given `isActive`, flips the inner
 * state that picks between the plain and the active icon and text.
 */
import { useState } from 'react';
import { TouchArea } from '@/platform/touchArea';
import { STYLES, themeColors } from '../../client/theme';
import { CXIcon } from './CXIcon';
import { CXText } from './CXText';
import type { CXButtonProps } from './props';

export const pressedLook = { opacity: 0.8 };

/**
 * A function and not a fixed sheet, so that the theme's colours are read at each render.
 */
const look = () => {
  const { DARK, LIGHT } = STYLES.$BACKGROUND_COLORS;
  return {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: STYLES.$IS_DARK_THEME ? LIGHT : DARK,
    backgroundColor: themeColors().background,
  } as const;
};

export function CXButton({
  onTap,
  text,
  icon,
  placement,
  isActive,
  activeIcon,
  activeText,
  buttonStyle,
  isClickable = true,
  hitSlop = 10,
  ...others
}: CXButtonProps & { testID: string }) {
  // `isActive` gives only the starting state; a later change of the property doesn't move it. Left
  // `undefined`, it also keeps presses from switching the look.
  const [isOn, setIsOn] = useState(isActive ?? false);
  // The active variant needs its plain one: `activeIcon` without `icon` shows nothing. A button
  // that is on and has no `activeIcon` shows no icon either.
  const shownIcon = icon && (isOn ? activeIcon : icon);
  const shownText = text && (isOn ? activeText : text);
  const iconSlot = shownIcon && <CXIcon {...shownIcon} />;

  return (
    <TouchArea
      accessibilityRole="button"
      {...others}
      hitSlop={hitSlop}
      disabled={!isClickable}
      onPress={(event) => {
        // The flip doesn't wait for what `onTap` starts, nor look at its result.
        onTap?.(event);
        if (isActive !== undefined) setIsOn(!isOn);
      }}
      style={({ pressed }) => [look(), buttonStyle, pressed && pressedLook]}
    >
      {placement !== 'end' && iconSlot}
      {shownText && (
        <CXText
          // A text that can be selected takes the presses that are meant for the button.
          selectable={shownText.selectable ?? false}
          maxLines={shownText.maxLines}
          textStyle={[{ fontSize: 16 }, shownText.textStyle]}
        >
          {shownText.children}
        </CXText>
      )}
      {placement === 'end' && iconSlot}
    </TouchArea>
  );
}
