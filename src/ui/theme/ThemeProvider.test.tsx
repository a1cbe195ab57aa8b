/*
 * Follows a theme from the settings through the provider to its readers and into storage. The
 * reader copies what it gets into a variable that the tests check, and `start` plays a start of
 * the app and returns the function that delivers settings. The fake storage outlives a start, so a
 * second one in the same test finds what the first has left.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { fetchAppSettings } from '@/core/settings/actions';
import type { ThemeSettings } from '@/core/settings/records';
import { fakeStorage } from '@/platform/storage/fake';
import { createUiStore, testTheme } from '@/ui/renderUi';
import type { AppTheme } from './AppTheme';
import { setFontStyles } from './AppTheme';
import { ThemeProvider } from './ThemeProvider';
import { useTheme } from './useTheme';

/**
 * Holds the value of the latest render; the first render of each start sets it back to undefined.
 */
let theme: AppTheme | undefined;

function Reader() {
  theme = useTheme();
  return <Text>ready</Text>;
}

async function start() {
  const store = createUiStore();
  render(
    <Provider store={store}>
      <ThemeProvider>
        <Reader />
      </ThemeProvider>
    </Provider>,
  );
  // Lets the provider finish reading the storage before the test goes on.
  await act(async () => {});
  const receive = (settings: ThemeSettings) =>
    act(async () => store.dispatch(fetchAppSettings.success({ theme: settings })));
  return receive;
}

const withBase = (base: string): ThemeSettings => ({ ...testTheme, colors: { ...testTheme.colors, base } });
/**
 * With nothing stored this is undefined rather than an error.
 */
const storedBase = () => JSON.parse(fakeStorage.items.get('appTheme') ?? '{}').colors?.base;

afterEach(() => fakeStorage.items.clear());

test('the first theme is kept for later starts, a newer one is shown but not kept', async () => {
  const receive = await start();
  expect(screen.getByText('ready')).toBeTruthy();
  expect(theme).toBeUndefined();

  // The color comes without its '#' and is expected with it, so this also shows that the colors
  // were processed.
  await receive(withBase('1f2a3b'));
  expect(theme?.colors).toMatchObject({ base: '#1f2a3b', white50: 'rgba(255,255,255, 0.5)' });
  expect(theme?.fonts.bold).toEqual({ fontFamily: 'DMSans-Bold', fontWeight: '700' });

  screen.unmount();
  // The new store has no settings yet, so this theme can only come from storage.
  const receiveLater = await start();
  expect(theme?.colors.base).toBe('#1f2a3b');

  await receiveLater(withBase('#ffffff'));
  expect(theme?.colors.base).toBe('#ffffff');
  expect(storedBase()).toBe('#1f2a3b');
});

test('a theme without a font changes nothing', async () => {
  const receive = await start();
  await receive(withBase('#111111'));
  // The light font has a weight but no family, so processing throws and the provider keeps the
  // theme it had.
  await receive({ ...withBase('#222222'), fonts: { ...testTheme.fonts, light: { weight: 300 } } });
  expect(theme?.colors.base).toBe('#111111');
});

test.each([
  ['broken text', '{"colors"'],
  ['no theme', '{"colors": {}}'],
])('%s in the storage leaves the app without a theme until the settings come', async (_, stored) => {
  // The first text is cut off and can't be parsed; the second can, but has no fonts.
  fakeStorage.items.set('appTheme', stored);
  const receive = await start();
  expect(theme).toBeUndefined();
  await receive(testTheme);
  expect(theme).toBeDefined();
});

test('components find the records that a poor theme leaves out', async () => {
  const receive = await start();
  await receive({ fonts: testTheme.fonts });
  expect(theme).toMatchObject({ components: { button: {} }, global: {} });
});

test.each([
  ['DM Sans', 'DMSans-Medium'],
  ['DMSANS', 'DMSans-Medium'],
  ['montserrat', 'Montserrat-Medium'],
  ['Open Sans', 'Roboto-Medium'],
])('the family "%s" is drawn in %s', (fontFamily, face) => {
  // All four entries are filled because a missing one would throw, though only `medium` is looked
  // at.
  const font = { fontFamily, weight: 500 };
  expect(setFontStyles({ light: font, regular: font, medium: font, bold: font }).medium.fontFamily).toBe(
    face,
  );
});
