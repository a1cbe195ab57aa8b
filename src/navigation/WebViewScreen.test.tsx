/*
 * Renders the web page screen, gives it an address as route parameters and checks the app's name,
 * the host in the header and the address that reaches the fake web view.
 */
import { act, screen } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { fakeWebView } from '@/platform/webView/fake';
import { renderUi } from '@/ui/renderUi';
import { WebViewScreen } from './WebViewScreen';

function open(url?: string) {
  const { store } = renderUi(<WebViewScreen />, { routes: ['SCREEN', 'WEB_VIEW'] });
  // The parameters and the name come after the first rendering, so the screen has to follow both
  // the route and the store.
  act(() => {
    store.dispatch(fetchAppSettings.success({ appName: 'late show' }));
    navigationRef.setParams({ url });
  });
}

test.each([
  ['https://www.example.com/help?a=1', 'example.com', 'https://www.example.com/help?a=1'],
  ['http://example.com', 'example.com', 'http://example.com'],
  ['example.com/help', 'example.com/help', 'https://example.com/help'],
  ['javascript:alert(1)', 'javascript:alert(1)', 'https://javascript:alert(1)'],
])('%s is shown under the name of its host', (url, host, loaded) => {
  open(url);
  expect(screen.getByText('Late Show')).toBeTruthy();
  expect(screen.getByText(host)).toBeTruthy();
  expect(fakeWebView.current()?.url).toBe(loaded);
});

test('without an address there is nothing but a note', () => {
  open();
  expect(screen.getByText('Invalid URL')).toBeTruthy();
  expect(screen.queryByTestId('WebView__Page')).toBeNull();
});
