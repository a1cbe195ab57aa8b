/** The hue of "#rrggbb" in whole degrees; what can't be read counts as grey. */
export function hexToHue(color: string): number {
  const digits = color.replace('#', '');
  const [r = 0, g = 0, b = 0] = [0, 2, 4].map((at) => Number.parseInt(digits.slice(at, at + 2), 16) / 255);
  const max = Math.max(r, g, b);
  const delta = max - Math.min(r, g, b);
  if (!delta) return 0;
  const sixth = max === r ? ((g - b) / delta) % 6 : max === g ? (b - r) / delta + 2 : (r - g) / delta + 4;
  const hue = Math.floor(sixth * 60 + 0.5);
  return hue < 0 ? hue + 360 : hue;
}
