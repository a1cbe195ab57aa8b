/*
 * Pads its content at the top and bottom by the safe area of the device, if asked to.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface StyledViewProps {
  topInset?: number;
  bottomInset?: number;
  children?: ReactNode;
}

export const StyledView = ({ topInset = 0, bottomInset = 0, children }: StyledViewProps) => (
  <View style={{ flex: 1, paddingTop: topInset, paddingBottom: bottomInset }}>{children}</View>
);

export function SafeAreaInset({ active, children }: { active?: boolean; children?: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  // The children come back without a view around them, so switching `active` changes the tree and
  // mounts them anew.
  if (!active) return children;
  return (
    <StyledView topInset={top} bottomInset={bottom}>
      {children}
    </StyledView>
  );
}
