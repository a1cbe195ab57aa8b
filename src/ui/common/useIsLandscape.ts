/*
 * Compares the window's sides; a square one isn't landscape.
 */
import { useWindowDimensions } from 'react-native';

export function useIsLandscape() {
  const { width, height } = useWindowDimensions();
  return { isLandscape: width > height };
}
