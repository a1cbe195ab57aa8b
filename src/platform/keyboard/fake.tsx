/*
 * Acts as a device whose keyboard never shows.
 */
import { View } from 'react-native';
import type { Keyboard, KeyboardRoomProps } from './types';

export const keyboard: Keyboard = {
  subscribe: () => () => {},
  isVisible: () => false,
  dismiss() {},
};

/**
 * `behavior` is taken out because a plain view has no such property.
 */
export const KeyboardRoom = ({ behavior, ...props }: KeyboardRoomProps) => <View {...props} />;
