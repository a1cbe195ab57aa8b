import isEqual from 'fast-deep-equal';
import { useSelector } from 'react-redux';

/** Renders again only when the content of the selected value changes. */
export function useDeepEqualitySelector<State, Selected>(selector: (state: State) => Selected): Selected {
  return useSelector(selector, isEqual);
}
