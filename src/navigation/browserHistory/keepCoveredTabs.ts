import type { NavigationState } from '@react-navigation/native';

type Screen = NavigationState['routes'][number];

/** By now the navigators have filled in what a partial state may lack. */
const screensIn = (screen: Screen | undefined) => screen?.state as NavigationState | undefined;

/** Only the tab in front is put back: what has been typed in another one since is kept. */
export function keepCoveredTabs(restored: NavigationState, current: NavigationState): NavigationState {
  const [main, ...above] = restored.routes;
  const tabs = screensIn(main);
  if (!main || !tabs) return restored;

  const routes = tabs.routes.map((tab, index) => {
    const held = screensIn(current.routes[0])?.routes.find(({ key }) => key === tab.key);
    return held && index !== tabs.index ? closeLaterScreens(held, tab) : tab;
  });
  return { ...restored, routes: [{ ...main, state: { ...tabs, routes } }, ...above] };
}

/** A film would go on in a covered tab. */
function closeLaterScreens(held: Screen, before: Screen): Screen {
  const screens = screensIn(held);
  const routes = screens?.routes.slice(0, screensIn(before)?.routes.length ?? 1);
  return screens && routes ? { ...held, state: { ...screens, index: routes.length - 1, routes } } : held;
}
