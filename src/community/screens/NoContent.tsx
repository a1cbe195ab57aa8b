import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { STYLES } from '../client/theme';
import { CXLoader } from '../views/kit/CXLoader';

interface NoContentProps {
  isLoading: boolean;
  onRetry: () => void;
  style?: StyleProp<ViewStyle>;
  /** What the service has said instead. */
  children?: ReactNode;
}

const looks = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
});

/** In place of a list or a post: why there is none, or that it is on its way. */
export function NoContent({ isLoading, onRetry, style, children }: NoContentProps) {
  const isOnline = useSelector(selectIsOnline);
  if (!children && !isOnline) return <OfflinePage />;
  const waiting = isLoading ? (
    <CXLoader {...STYLES.$LOADER_STYLE.loader} />
  ) : (
    <RetryMessage onRetry={onRetry} />
  );
  return <View style={[looks.centred, style]}>{children || waiting}</View>;
}
