import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP } from '@/common/constants';

/** Over what has just opened: the second half of a double tap was meant for what was there before. */
export function DoubleTapShield() {
  const [isUp, setIsUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View style={StyleSheet.absoluteFill} /> : null;
}
