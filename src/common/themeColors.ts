/** Colours that every theme carries, whatever the backend sends under their names. */
export const appDefaultColors = {
  white10: 'rgba(255,255,255, 0.1)',
  white20: 'rgba(255,255,255, 0.2)',
  white30: 'rgba(255,255,255, 0.3)',
  white40: 'rgba(255,255,255, 0.4)',
  white50: 'rgba(255,255,255, 0.5)',
  white60: 'rgba(255,255,255, 0.6)',
  white70: 'rgba(255,255,255, 0.7)',
  white80: 'rgba(255,255,255, 0.8)',
  white90: 'rgba(255,255,255, 0.9)',
  white100: 'rgba(255,255,255, 1)',
  black10: 'rgba(0,0,0, 0.1)',
  black20: 'rgba(0,0,0, 0.2)',
  black30: 'rgba(0,0,0, 0.3)',
  black40: 'rgba(0,0,0, 0.4)',
  black50: 'rgba(0,0,0, 0.5)',
  black60: 'rgba(0,0,0, 0.6)',
  black70: 'rgba(0,0,0, 0.7)',
  black80: 'rgba(0,0,0, 0.8)',
  black90: 'rgba(0,0,0, 0.9)',
  black100: 'rgba(0,0,0, 1)',
  gray: '#323232',
  gray80: 'rgba(50, 50, 50, 0.8)',
  lightGray: '#e7e7e7',
  darkGray: '#141414',
  error: '#ff3d3d',
} as const;

export type ThemeColors = Record<string, string | string[]>;

const endsInHex = (color: string) => /[0-9a-f]{3}$/i.test(color);

/** Without its "#" a colour can come as a number: 000000 as 0. */
const toText = (color: string | number) =>
  typeof color === 'number' ? String(color).padStart(6, '0') : color;

function completeColor(name: string, given: string | string[]) {
  if (Array.isArray(given)) {
    // A gradient holds nothing but hexadecimal colours, so whatever isn't one yet gets its "#".
    return name === 'gradient'
      ? given.map(toText).map((stop) => (stop.startsWith('#') && endsInHex(stop) ? stop : `#${stop}`))
      : given;
  }
  const color = toText(given);
  return endsInHex(color) && !color.startsWith('#') ? `#${color}` : color;
}

/** The backend's colours with the fixed palette over them and a "#" before bare hexadecimal ones. */
export function setThemeColors<Colors extends ThemeColors>(colors: Colors) {
  const merged = { ...colors, ...appDefaultColors };
  return Object.fromEntries(
    Object.entries(merged).map(([name, color]) => [name, completeColor(name, color)]),
  ) as typeof merged;
}
