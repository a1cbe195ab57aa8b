// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { useLayoutEffect } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { judgeTaps } from './judgeTaps';
import type { BringsControls, DoubleTapGuardProps, UseCovering } from './types';

/** A phone doesn't say what lies at a place, only the screens know when that changes. */
let changes = 0;
const noteChange = () => {
  changes += 1;
};

export const useCovering: UseCovering = (isCovering = true) =>
  useLayoutEffect(() => {
    if (!isCovering) return;
    noteChange();
    return noteChange;
  }, [isCovering]);

/** Controls don't say that they cover anything. */
export const bringsControls: BringsControls = {};

const mayPress = judgeTaps(() => changes);

/** On its way down a touch comes here first, also one in a modal. */
const takesTouch = ({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent) =>
  !mayPress({ x: pageX, y: pageY, time: timestamp });

export const DoubleTapGuard = ({ children }: DoubleTapGuardProps) => (
  <View style={{ flex: 1 }} onStartShouldSetResponderCapture={takesTouch}>
    {children}
  </View>
);
