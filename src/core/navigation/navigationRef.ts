import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

declare global {
  namespace ReactNavigation {
    // Routes nest in several stacks under the same names, so any screen may name any route.
    interface RootParamList extends ParamListBase {}
  }
}

export const navigationRef = createNavigationContainerRef();

/** Whether one of these is in front. */
export const isAtScreen = (names: readonly string[]) =>
  navigationRef.isReady() && names.includes(navigationRef.getCurrentRoute()?.name ?? '');

/** Navigates from outside the screens; a call before the navigator is ready is dropped. */
export function navigate(name: string, params?: object) {
  if (navigationRef.isReady()) navigationRef.navigate(name, params);
}
