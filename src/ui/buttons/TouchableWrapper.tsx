/*
 * Gives buttons and links their touch area. A press runs `onPress` directly if
 * `enablePressOffline` is set, and otherwise through `useOnlineAction`, whose notice must be drawn
 * alongside for anything to appear.
 */
import type { ReactNode } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { useOnlineAction } from './useOnlineAction';

export interface TouchableWrapperProps extends Omit<PressableProps, 'children' | 'onPress' | 'style'> {
  children?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Lets presses through while the device is offline. */
  enablePressOffline?: boolean;
}

const pressedStyle = { opacity: 0.8 };

/**
 * `props` is spread after the role, so a caller may set another one, but before `onPress` and
 * `style`, which keeps the connection check and the pressed look in place.
 */
export function TouchableWrapper({
  children,
  onPress,
  style,
  enablePressOffline,
  ...props
}: TouchableWrapperProps) {
  const { run, offlineNotice } = useOnlineAction(onPress);

  return (
    <>
      <TouchArea
        accessibilityRole="button"
        {...props}
        onPress={() => (enablePressOffline ? onPress?.() : run())}
        style={({ pressed }) => [style, pressed && pressedStyle]}
      >
        {children}
      </TouchArea>
      {offlineNotice}
    </>
  );
}
