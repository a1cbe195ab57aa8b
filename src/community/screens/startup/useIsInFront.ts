import { useIsFocused } from '@react-navigation/native';
import { useCXFeed } from './CXFeedContext';

/** Whether the viewer sees this screen: on top of the feed's others, and the feed behind no tab and no film. */
export function useIsInFront() {
  const isOnTop = useIsFocused();
  return useCXFeed().isInFront && isOnTop;
}
