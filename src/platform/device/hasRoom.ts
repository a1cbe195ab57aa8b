import { Dimensions } from 'react-native';
import { createObservable } from '@/common/observed';

function measure() {
  const { width } = Dimensions.get('window');
  const screen = Dimensions.get('screen');
  // A window can be narrower than the screen, and a phone on its side may still report an upright screen.
  return Math.min(width, screen.width, screen.height) >= 600;
}

/** Whether a tablet's layout fits into the browser's window. */
export const hasRoom = createObservable(measure());
Dimensions.addEventListener('change', () => hasRoom.set(measure()));
