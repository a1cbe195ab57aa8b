import { useNavigation } from '@react-navigation/native';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';

/** Whether the client can sell a plan; where it can't, nothing offers one. */
export function useHasPlanScreens() {
  let root = useNavigation();
  for (let parent = root.getParent(); parent; parent = parent.getParent()) root = parent;
  return !!root.getState()?.routeNames.includes(RootNavigationScreenNames.register);
}
