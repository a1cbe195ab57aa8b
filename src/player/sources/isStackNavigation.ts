import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Only a stack can put another screen in place of the current one. */
export function isStackNavigation(
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>,
): navigation is NativeStackNavigationProp<ParamListBase> {
  return 'push' in navigation;
}
