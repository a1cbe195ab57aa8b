/*
 * Checks the feed store's hooks from inside small components: that a view is redrawn only when its
 * selected value changes, and that hooks used outside their provider throw an error naming it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { initMyClient } from '../client/initMyClient';
import {
  SearchFeedCustomisableMethodsContextProvider,
  useSearchFeedCustomisableMethodsContext,
} from '../views/hostContexts';
import { ContextProvider, type CXDispatch, useAppDispatch, useAppSelector } from './ContextProvider';

/**
 * Set by `Toast` as it draws, so a test can dispatch from outside the tree.
 */
let dispatch: CXDispatch;
const drawn = jest.fn();

function Toast() {
  dispatch = useAppDispatch();
  const message = useAppSelector(({ loader }) => loader.message);
  drawn(message);
  return <Text>{message}</Text>;
}

const Flags = () => <Text>{JSON.stringify(useSearchFeedCustomisableMethodsContext())}</Text>;

test('a view draws again for what it selected, and for nothing else', () => {
  render(<Toast />, {
    wrapper: ({ children }) => <ContextProvider client={initMyClient()}>{children}</ContextProvider>,
  });
  // Changes a part of the state that `Toast` does not select, so it must add no call to `drawn`.
  act(() => dispatch({ type: 'SET_MUTED_STATE', body: { mute: true } }));
  act(() => dispatch({ type: 'SHOW_TOAST', body: { isToast: true, message: 'Saved' } }));
  expect(drawn.mock.calls).toEqual([[''], ['Saved']]);
  expect(screen.getByText('Saved')).toBeTruthy();
});

test('outside their providers the hooks say which one is missing', () => {
  // React logs errors thrown while drawing; this keeps the expected ones out of the output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<Toast />)).toThrow('useCombinedState must be used within a CombinedStateProvider');
  expect(() => render(<Flags />)).toThrow(
    'useSearchFeedCustomisableMethodsContext must be used within SearchFeedCustomisableMethodsContextProvider',
  );
  render(
    <SearchFeedCustomisableMethodsContextProvider isTopResponse hideTopicsView={undefined}>
      <Flags />
    </SearchFeedCustomisableMethodsContextProvider>,
  );
  // A flag left out and one passed as undefined both come out as false.
  const flags = { isHeadingEnabled: false, isTopResponse: true, hideTopicsView: false };
  expect(screen.getByText(JSON.stringify(flags))).toBeTruthy();
});
