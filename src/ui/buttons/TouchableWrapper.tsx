import { type ReactNode, useState } from 'react';
import type { PressableProps, StyleProp, ViewStyle } from 'react-native';
import { useStore } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { TouchArea } from '@/platform/touchArea';
import { OfflineModal } from './OfflineModal';

export interface TouchableWrapperProps extends Omit<PressableProps, 'children' | 'onPress' | 'style'> {
  children?: ReactNode;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Lets presses through while the device is offline. */
  enablePressOffline?: boolean;
}

const pressedStyle = { opacity: 0.8 };

export function TouchableWrapper({
  children,
  onPress,
  style,
  enablePressOffline,
  ...props
}: TouchableWrapperProps) {
  // Read at the press: a subscription in each tile would draw them all anew at every change.
  const store = useStore<Parameters<typeof selectIsOnline>[0]>();
  const [isOfflineModalVisible, setIsOfflineModalVisible] = useState(false);

  const press = () => {
    if (selectIsOnline(store.getState()) === false && !enablePressOffline) setIsOfflineModalVisible(true);
    else onPress?.();
  };

  return (
    <>
      <TouchArea
        accessibilityRole="button"
        {...props}
        onPress={press}
        style={({ pressed }) => [style, pressed && pressedStyle]}
      >
        {children}
      </TouchArea>
      {isOfflineModalVisible && <OfflineModal isVisible setIsVisible={setIsOfflineModalVisible} />}
    </>
  );
}
