import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';

const STEPS = 10;

type AtLeastTwo<Value> = [Value, Value, ...Value[]];

/**
 * From clear to the page's colour, for laying a picture into the page; `from` and `to` are shares of its length. It sets
 * in and ends slowly: the ends of an even shade are lines on a light picture.
 */
export function getShade(theme: AppTheme | undefined, from = 0, to = 1) {
  const page = theme?.colors.background ?? '';
  const color = /^#[\da-f]{6}$/i.test(page) ? page : colors.backgroundColor;
  const steps = Array.from({ length: STEPS + 1 }, (_, index) => index / STEPS);
  const alphas = steps.map((step) => Math.round(255 * step ** 2 * (3 - 2 * step)));
  return {
    colors: alphas.map((alpha) => color + alpha.toString(16).padStart(2, '0')) as AtLeastTwo<string>,
    locations: steps.map((step) => from + step * (to - from)) as AtLeastTwo<number>,
  };
}
