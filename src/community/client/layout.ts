import { Dimensions, PixelRatio } from 'react-native';

const DESIGN_WIDTH = 375;
const { width, height } = Dimensions.get('window');

/** The window as it was when the feed was loaded. */
export const Layout = {
  window: { width, height },
  isSmallDevice: width < DESIGN_WIDTH,
  normalize: (size: number) => PixelRatio.roundToNearestPixel((size * width) / DESIGN_WIDTH),
};

/** A line of text that the eye follows with ease, also on a tablet. */
export const READABLE_WIDTH = 640;
