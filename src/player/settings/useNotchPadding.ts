import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dimensions } from '@/ui/theme/fixedStyles';

/** What a modal's own padding doesn't keep clear. */
const beyondPadding = (inset: number) => Math.max(0, inset - dimensions.gap);

/** Keeps a list from lying below the notch, at whose height it can't be read or pressed. */
export function useNotchPadding() {
  const { top, left, right } = useSafeAreaInsets();
  return {
    paddingTop: beyondPadding(top),
    paddingLeft: beyondPadding(left),
    paddingRight: beyondPadding(right),
  };
}
