import { useRef } from 'react';
import { Animated, PanResponder } from 'react-native';

/** Points from which a swipe isn't a tap any more. */
const FIRST_MOVE = 10;
const CLOSING_SWIPE = 100;

interface SwipeOptions {
  /** How far down it lies at first. */
  offset?: number;
  /** Nothing else happens where the finger is set down. */
  isGrip?: boolean;
}

/** What lies below the finger comes along, and goes when it was taken far enough. */
export function useSwipeDown(onClose: () => void, { offset = 0, isGrip = false }: SwipeOptions = {}) {
  const translateY = useRef(new Animated.Value(offset)).current;
  const close = useRef(onClose);
  close.current = onClose;

  const settle = () =>
    Animated.spring(translateY, {
      toValue: 0,
      bounciness: 0,
      speed: 14,
      // Ends when it looks still: until then a press whose finger moves is lost, since it is measured from the old place.
      restDisplacementThreshold: 0.5,
      restSpeedThreshold: 10,
      useNativeDriver: true,
    }).start();

  const { panHandlers } = useRef(
    PanResponder.create({
      onStartShouldSetPanResponder: () => isGrip,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > FIRST_MOVE && dy > Math.abs(dx),
      onPanResponderMove: (_, { dy }) => translateY.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy }) => (dy > CLOSING_SWIPE ? close.current() : settle()),
      onPanResponderTerminate: settle,
    }),
  ).current;

  return { translateY, panHandlers, settle };
}
