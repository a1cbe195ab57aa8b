/*
 * Passes the phone's keyboard events and commands on, and leaves making room to React Native's own
 * view.
 */
import { KeyboardAvoidingView, Keyboard as NativeKeyboard } from 'react-native';
import type { Keyboard, KeyboardRoomProps } from './types';

export const keyboard: Keyboard = {
  subscribe(listener) {
    // Android sends no events before the keyboard moves, so those that follow the movement serve
    // both systems.
    const subscriptions = [
      NativeKeyboard.addListener('keyboardDidShow', () => listener(true)),
      NativeKeyboard.addListener('keyboardDidHide', () => listener(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
  isVisible: () => NativeKeyboard.isVisible(),
  dismiss: () => NativeKeyboard.dismiss(),
};

export const KeyboardRoom = (props: KeyboardRoomProps) => <KeyboardAvoidingView {...props} />;
