/*
 * Works out the container style and title colour of a button variant. A look that the theme
 * defines under the variant's name is taken first, then the built-in ones, and what remains,
 * including no variant, gets the `primary` look. Without a theme the colours that depend on it are
 * undefined, and the caller has to cope with that.
 */
import type { ViewStyle } from 'react-native';
import type { ButtonLook } from '@/core/settings/records';
import type { AppTheme } from '@/ui/theme/AppTheme';

/** The looks that screens ask for; a theme may define others. */
export type ButtonVariant =
  'primary' | 'secondary' | 'cta' | 'settings' | 'transparent' | 'warning' | (string & {});

interface ButtonVariantStyles {
  container: ViewStyle;
  titleColor?: string;
}

const BORDER_WIDTH = 2;

/**
 * The width is set only along with a colour, so a look without `borderColor` gets no border.
 */
const fromLook = ({ backgroundColor, borderColor, fontColor }: ButtonLook): ButtonVariantStyles => ({
  container: { backgroundColor, borderColor, borderWidth: borderColor ? BORDER_WIDTH : undefined },
  titleColor: fontColor,
});

/**
 * The button settings hold plain values next to the looks, such as `radius`; the type check keeps
 * a variant of that name from being read as a look.
 */
const findLook = (button: AppTheme['components']['button'] | undefined, name: string) => {
  const look = button?.[name];
  return typeof look === 'object' ? look : undefined;
};

export function getButtonVariantStyles(
  colors: AppTheme['colors'] | undefined,
  button: AppTheme['components']['button'] | undefined,
  variant?: ButtonVariant,
): ButtonVariantStyles {
  const look = variant && findLook(button, variant);
  // Nothing is filled in from `primary` here: a look with just a background leaves the title
  // colour undefined.
  if (look) return fromLook(look);

  const titleColor = colors?.white100;
  switch (variant) {
    case 'settings':
      return { container: { backgroundColor: colors?.settingsBase }, titleColor };
    case 'transparent':
      return {
        container: {
          backgroundColor: 'transparent',
          borderColor: colors?.white10,
          borderWidth: BORDER_WIDTH,
        },
        titleColor,
      };
    case 'warning':
      return { container: { backgroundColor: 'red' }, titleColor };
    default: {
      // Here the gaps are filled one by one: a `primary` with only a `fontColor` still gets
      // `white100` as its background.
      const primary = findLook(button, 'primary');
      return fromLook({
        backgroundColor: primary?.backgroundColor ?? colors?.white100,
        borderColor: primary?.borderColor,
        fontColor: primary?.fontColor ?? colors?.black100,
      });
    }
  }
}
