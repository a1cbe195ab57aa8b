import { useSyncExternalStore } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { createObservable } from '@/common/observed';
import { timeStamp } from '../../client/text';
import { CXText } from '../kit/CXText';

const MINUTE = 60_000;

/** One clock for all ages, so that they change together. */
const clock = createObservable(0, (set) => {
  const timer = setInterval(() => set(Date.now()), MINUTE);
  return () => clearInterval(timer);
});

interface AgeProps {
  time: number;
  /** "5m ago" in place of "5m". */
  isSentence?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** How long ago something was written. */
export function Age({ time, isSentence, textStyle }: AgeProps) {
  useSyncExternalStore(clock.subscribe, clock.current);
  const passed = timeStamp(time);
  const age = isSentence ? `${passed} ago` : passed;
  return (
    <CXText selectable={false} textStyle={textStyle}>
      {passed ? age : 'now'}
    </CXText>
  );
}
