/*
 * Describes the theme that components read and builds it from one of two sources. A theme from the
 * backend is processed: its fonts become names of font faces, its colors are completed, and an
 * incomplete font throws. A theme from storage has been through that already, so it is only
 * checked, and an unusable one gives undefined instead of an error. Both end with the same filling
 * in of records.
 */
import type { TextStyle } from 'react-native';
import { setThemeColors } from '@/common/themeColors';
import type { ButtonLook, ThemeSettings } from '@/core/settings/records';

type Step = '10' | '20' | '30' | '40' | '50' | '60' | '70' | '80' | '90' | '100';
type PaletteColor = `white${Step}` | `black${Step}` | 'gray' | 'gray80' | 'lightGray' | 'darkGray' | 'error';

/**
 * The palette is there in every theme; the optional colors may be absent, so their readers need a
 * fallback.
 */
export type ThemeColors = Record<PaletteColor, string> & {
  background?: string;
  base?: string;
  accent?: string;
  settingsBase?: string;
  gradient?: string[];
};

interface FontStyle {
  fontFamily: string;
  fontWeight: TextStyle['fontWeight'];
}

type ThemeFont = 'light' | 'medium' | 'regular' | 'bold';

export interface AppTheme {
  colors: ThemeColors;
  fonts: Record<ThemeFont, FontStyle>;
  components: {
    /**
     * The looks lie beside `radius` in one record, so a look read by its name has to be narrowed
     * to ButtonLook.
     */
    button: { radius?: number | string; [look: string]: ButtonLook | number | string | undefined };
    input?: { radius?: number | string };
    promoLabel?: { fontColor?: string };
  };
  global: { radius?: number | string };
  images?: { logo?: string };
}

export const FontNames = { DMSans: 'DMSans', Montserrat: 'Montserrat', Roboto: 'Roboto' } as const;

const weightWords = { light: 'Light', medium: 'Medium', regular: 'Regular', bold: 'Bold' } as const;

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

function getFontName(family: string) {
  // 'DM Sans' and 'DMSANS' both become 'dmsans' and match DMSans. 'Open Sans' becomes 'opensans',
  // matches nothing and is drawn in Roboto.
  const name = family.replace(' ', '').toLowerCase();
  return Object.values(FontNames).find((font) => font.toLowerCase() === name) ?? FontNames.Roboto;
}

export function setFontStyles(fonts: ThemeSettings['fonts']): AppTheme['fonts'] {
  const style = (entry: ThemeFont): FontStyle => {
    const { fontFamily, weight } = fonts?.[entry] ?? {};
    if (!fontFamily || !weight) throw new Error(`The theme's ${entry} font is incomplete`);
    // The face follows the entry and not the weight: 'DM Sans' with weight 500 under `medium`
    // gives 'DMSans-Medium' and '500'.
    return {
      fontFamily: `${getFontName(fontFamily)}-${weightWords[entry]}`,
      fontWeight: String(weight) as FontStyle['fontWeight'],
    };
  };
  // All four are built at once, so a single incomplete one fails the whole theme.
  return { light: style('light'), medium: style('medium'), regular: style('regular'), bold: style('bold') };
}

/** The records that components read without a check. */
const requiredRecords = ({ components, global }: Partial<AppTheme> | ThemeSettings) => ({
  components: { ...components, button: { ...components?.button } },
  global: { ...global },
});

/** Throws when the backend's theme lacks a font. */
export function processTheme(theme: ThemeSettings): AppTheme {
  // The order matters: the processed records replace the raw ones that the first spread brings in.
  return {
    ...theme,
    ...requiredRecords(theme),
    fonts: setFontStyles(theme.fonts),
    colors: setThemeColors(theme.colors ?? {}),
  };
}

/** A theme that an earlier run has processed and stored. */
export function restoreTheme(stored: Partial<AppTheme> | null): AppTheme | undefined {
  const { fonts, colors } = stored ?? {};
  if (
    !stored ||
    !fonts ||
    !colors ||
    !Object.keys(weightWords).every((entry) => isRecord(fonts[entry as ThemeFont]))
  )
    return undefined;
  // Fonts and colors are taken as stored; processing them again would look for fields that only
  // the backend's form has.
  return { ...stored, ...requiredRecords(stored), fonts, colors };
}
