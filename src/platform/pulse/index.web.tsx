import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { PULSE_MS, type PulseProps } from './types';

/** The browser animates by itself; `Animated` would draw the view anew for each frame. */
export function Pulse({ between: [low, high], style, children }: PulseProps) {
  const view = useRef<View>(null);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const animation = element?.animate(
      { opacity: [low, high, low] },
      { duration: PULSE_MS, iterations: Number.POSITIVE_INFINITY },
    );
    return () => animation?.cancel();
  }, [low, high]);

  return (
    <View ref={view} style={[style, { opacity: low }]}>
      {children}
    </View>
  );
}
