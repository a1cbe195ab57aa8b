import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, Suspense } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useCovering } from '@/platform/doubleTap';
import { KeptFocus } from '@/platform/focus';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ErrorBoundary } from './ErrorBoundary';
import { OfflinePage } from './OfflinePage';

/** A navigator's `screenLayout`: a screen may still be loading, and one that fails leaves the others alone. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary>
    <Suspense fallback={<Loading />}>{children}</Suspense>
  </ErrorBoundary>
);

/** The same for all stacks and for the tabs, to whose covered screens the viewer returns. */
export const stackScreenLayout = ({ children }: { children: ReactElement }) => (
  <StackScreen>{screenLayout({ children })}</StackScreen>
);

function StackScreen({ children }: { children: ReactElement }) {
  const isInFront = useIsFocused();
  useCovering(isInFront);
  return <KeptFocus isInFront={isInFront}>{children}</KeptFocus>;
}

function Loading() {
  const isOnline = useSelector(selectIsOnline);
  if (!isOnline) return <OfflinePage />;
  return (
    <View style={{ flex: 1, justifyContent: 'center' }}>
      <ScreenLoader />
    </View>
  );
}
