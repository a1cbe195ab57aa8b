import { StyleSheet, View } from 'react-native';
import { Loader } from '@/ui/common/Loader';

const layer = {
  ...StyleSheet.absoluteFill,
  zIndex: 9999,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

/** Above all else in the player, and touches go through it. */
export const LoaderWrapper = () => (
  <View style={layer} pointerEvents="none">
    <Loader size="large" />
  </View>
);
