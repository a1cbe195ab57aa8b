/*
 * Lets a view's opacity rise and fall in an endless loop. One phase runs from 0 to 1 on the native
 * side, and the opacity is derived from it.
 */
import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';
import { PULSE_MS, type PulseProps } from './types';

export function Pulse({ between: [low, high], style, children }: PulseProps) {
  const phase = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    // An endless animation that counted as an interaction would hold back work that waits for
    // interactions to finish.
    const options = { toValue: 1, duration: PULSE_MS, useNativeDriver: true, isInteraction: false };
    const animation = Animated.loop(Animated.timing(phase, options));
    animation.start();
    return () => animation.stop();
  }, [phase]);

  // Both ends are the low value, so the jump from 1 back to 0 can't be seen. Between 0.4 and 1 it
  // goes 0.4, 1, 0.4.
  const opacity = phase.interpolate({ inputRange: [0, 0.5, 1], outputRange: [low, high, low] });
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
