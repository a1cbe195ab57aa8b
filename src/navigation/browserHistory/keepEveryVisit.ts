import type { NavigationAction, ParamListBase, Router, TabNavigationState } from '@react-navigation/native';

type Tabs = TabNavigationState<ParamListBase>;

/**
 * For the tabs in browsers, whose way back leads through all that was seen, in its order. Each visit that is over
 * counts twice: so no step back to another tab is taken for one inside the tab in front.
 */
export function keepEveryVisit<Action extends NavigationAction>(
  router: Router<Tabs, Action>,
): Partial<Router<Tabs, Action>> {
  return {
    getStateForAction: (state, ...rest) => count(router.getStateForAction(state, ...rest), state),
    getStateForRouteFocus: (state, key) => count(router.getStateForRouteFocus(state, key), state),
    getStateForRouteNamesChange: (state, names) =>
      count(router.getStateForRouteNamesChange(state, names), state),
  };
}

function count<State extends { history?: Tabs['history'] } | null>(next: State, state: Tabs): State {
  if (!next?.history || next.history === state.history) return next;
  const visits = next.history.filter(({ key }, index, all) => key !== all[index + 1]?.key);
  return { ...next, history: visits.flatMap((visit) => (visit === visits.at(-1) ? visit : [visit, visit])) };
}
