/*
 * Renders the phones' WebView with the real library around it and fires native events at the view
 * found by its testID. The tests follow an event through the library to its visible end: the
 * decision handed to the native module, the address given to Linking, the reload command, or the
 * loader on the screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator, Linking } from 'react-native';
import { Commands } from 'react-native-webview/lib/RNCWebViewNativeComponent';
import { WebView } from './index';

const mockDecide = jest.fn();
// The arrow looks mockDecide up at the call, because jest.mock is hoisted above the constant's own
// line.
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: (...decision: unknown[]) => mockDecide(...decision) },
}));

test.each([
  ['https://bank.example/pay', undefined],
  ['about:srcdoc', undefined],
  ['upi://pay?am=5', 'upi://pay?am=5'],
  ['intent://pay?am=5#Intent;scheme=upi;package=com.example.bank;end', 'upi://pay?am=5'],
])('a page that leads to %s opens another app at %s', (url, opened) => {
  // It has to return a promise, as staysInView puts a catch on the result. When nothing is opened,
  // lastCall is undefined, which matches the table.
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  render(<WebView url="https://example.com/buy" title="Payment" testID="page" />);
  fireEvent(screen.getByTestId('page'), 'shouldStartLoadWithRequest', {
    nativeEvent: { url, lockIdentifier: 1 },
  });
  expect(mockDecide).toHaveBeenLastCalledWith(!opened, 1);
  expect(open.mock.lastCall?.[0]).toBe(opened);
  open.mockRestore();
});

test('a page whose process the system has ended is loaded again', () => {
  // The command is caught here because the same view is reloaded; no new element is mounted.
  const reload = jest.spyOn(Commands, 'reload').mockImplementation(() => {});
  render(<WebView url="https://example.com/buy" title="Payment" testID="page" />);
  fireEvent(screen.getByTestId('page'), 'contentProcessDidTerminate', { nativeEvent: {} });
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a large loader covers the page until it is there for the first time', () => {
  render(<WebView url="https://example.com/buy" title="Payment" testID="page" />);
  const loader = () => screen.UNSAFE_queryByType(ActivityIndicator);
  expect(loader()?.props.size).toBe('large');
  const nativeEvent = { url: 'https://example.com/buy', loading: false };
  fireEvent(screen.getByTestId('page'), 'loadingFinish', { nativeEvent });
  expect(loader()).toBeNull();
  // A later load starts without the loader, so the page stays visible while the viewer moves on.
  fireEvent(screen.getByTestId('page'), 'loadingStart', { nativeEvent });
  expect(loader()).toBeNull();
});
