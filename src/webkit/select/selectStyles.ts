/*
 * Builds the styles and colours that react-select takes, from the few values of the service's
 * theme that matter to it. There are two sets of styles, a full one for dark pages and a slight
 * one that keeps the control's own look, and `selectTheme` sets the accent for either. Every theme
 * value may be missing.
 */
import type { GroupBase, StylesConfig, Theme } from 'react-select';

/** What a select reads of the service's theme. */
export interface SelectTheme {
  colors?: { base?: string; settingsBase?: string; background?: string };
  components?: { input?: { radius?: number | string } };
  global?: { radius?: number | string };
}

/**
 * Takes the opacity in percent: `white(60)` gives "rgba(255, 255, 255, 0.6)".
 */
const white = (percent: number) => `rgba(255, 255, 255, ${percent / 100})`;

export function darkSelectStyles<Option, IsMulti extends boolean, Group extends GroupBase<Option>>(
  appTheme: SelectTheme | undefined,
  width: string | number,
): StylesConfig<Option, IsMulti, Group> {
  // Shared by the control and the menu, so that their corners match.
  const borderRadius = appTheme?.components?.input?.radius;
  return {
    // The defaults are spread first, here and below, so that the values after them win.
    control: (base, { isFocused }) => ({
      ...base,
      cursor: 'pointer',
      background: 'transparent',
      color: 'white',
      border: `2px solid ${white(isFocused ? 60 : 15)}`,
      borderRadius,
      minHeight: '45px',
      fontWeight: 'bold',
      boxShadow: 'none',
      width,
      '&:hover': { borderColor: white(60) },
    }),
    singleValue: (base) => ({ ...base, color: 'white' }),
    input: (base) => ({ ...base, color: 'white' }),
    // Selection makes text and background stronger, 80 and 10 percent against 60 and 5. Focus from
    // the keyboard is marked separately, by a stripe on the left, so an option can show both.
    option: (base, { isSelected, isFocused }) => ({
      ...base,
      padding: '18px',
      color: white(isSelected ? 80 : 60),
      backgroundColor: white(isSelected ? 10 : 5),
      // Shows where the arrow keys have come.
      boxShadow: isFocused ? `inset 3px 0 ${white(60)}` : undefined,
      cursor: 'pointer',
      whiteSpace: 'nowrap',
      overflow: 'hidden',
      textOverflow: 'ellipsis',
      '&:hover': { backgroundColor: white(15) },
    }),
    // The defaults are dropped here, since a hidden element needs none of them.
    indicatorSeparator: () => ({ display: 'none' }),
    dropdownIndicator: (base) => ({ ...base, color: white(50), padding: '0px 14px' }),
    menu: (base) => ({
      ...base,
      width: '100%',
      color: 'black',
      background: appTheme?.colors?.background,
      borderRadius,
      overflow: 'hidden',
    }),
    menuList: (base) => ({ ...base, padding: 0 }),
    placeholder: (base) => ({ ...base, color: white(50) }),
  };
}

export function plainSelectStyles<Option, IsMulti extends boolean, Group extends GroupBase<Option>>(
  appTheme: SelectTheme | undefined,
): StylesConfig<Option, IsMulti, Group> {
  // Takes the general radius of the theme, where the dark styles take that of its inputs.
  const borderRadius = appTheme?.global?.radius;
  return { control: (base) => ({ ...base, cursor: 'pointer', borderRadius, minHeight: '45px' }) };
}

/**
 * Works in two steps: the first call fixes the service's theme and the type, and react-select
 * calls the result with its own theme. With the type "settings" and no `settingsBase`, the accent
 * stays the default `primary`.
 */
export const selectTheme =
  (appTheme: SelectTheme | undefined, type: string) =>
  (theme: Theme): Theme => ({
    ...theme,
    colors: {
      ...theme.colors,
      primary: appTheme?.colors?.[type === 'base' ? 'base' : 'settingsBase'] ?? theme.colors.primary,
      primary25: '#F5F5F5',
      primary50: 'rgba(0,0,0,0.1)',
    },
  });
