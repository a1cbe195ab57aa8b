import { View } from 'react-native';
import type { Keyboard, KeyboardRoomProps } from './types';

let visible = false;
const listeners = new Set<(visible: boolean) => void>();

function set(next: boolean) {
  if (next === visible) return;
  visible = next;
  for (const listener of listeners) listener(next);
}

export const keyboard: Keyboard = {
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  isVisible: () => visible,
  dismiss: () => set(false),
};

export const KeyboardRoom = ({ behavior, verticalOffset, ...props }: KeyboardRoomProps) => (
  <View {...props} />
);

export const fakeKeyboard = {
  show: () => set(true),
  hide: () => set(false),
};
