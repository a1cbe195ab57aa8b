import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { useIsAppLeft } from '@/platform/appState/useIsAppLeft';
import { useCXFeed } from './CXFeedContext';

/** Whether the viewer is at the community, and can be shown what is new there. */
export function useIsAtFeedOnline() {
  const isAppLeft = useIsAppLeft();
  const isOnline = useSelector(selectIsOnline);
  return useCXFeed().isInFront && !isAppLeft && isOnline;
}
