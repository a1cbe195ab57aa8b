/*
 * The menu is tested inside a real stack navigator, by pressing its links and reading back which
 * routes the stack then holds. `openPages` builds the stack, loads the links into the store and
 * returns a way to choose one by title; `openRoutes` turns the root state into readable names. The
 * second test needs no stack of its own and checks which addresses reach the faked opener.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useSelector } from 'react-redux';
import { renderForViewer } from '@/catalogue/actions/renderForViewer';
import { navigationRef } from '@/core/navigation/navigationRef';
import { fetchAppSettings } from '@/core/settings/actions';
import { selectMenuLinks } from '@/core/settings/selectors';
import { setAppFilters } from '@/core/store/appActions';
import { fakeLinks } from '@/platform/links/fake';
import { pageIds } from '../../../dev-server/data/pageIds';
import { Menu } from './Menu';

const Stack = createNativeStackNavigator();
const AnyPage = () => <Menu compact menu={useSelector(selectMenuLinks)} />;

/** The pages and listings that the way back leads through. */
const openRoutes = () =>
  navigationRef.getRootState()?.routes[0]?.state?.routes.map(({ name, params }) => {
    // The first page has no id in its parameters, so no entry of `pageIds` matches and it is
    // called 'start'. Other pages are named by their key, as 'films'.
    const { id } = (params ?? {}) as { id?: string };
    return name === 'PAGE' ? (Object.entries(pageIds).find(([, held]) => held === id)?.[0] ?? 'start') : name;
  });

/**
 * `getId` makes the page's id the identity of a PAGE route: a new id adds a page, while one that
 * is held already leads back to it.
 */
async function openPages() {
  const { store, settle } = await renderForViewer(
    () => (
      <Stack.Navigator>
        <Stack.Screen
          name="PAGE"
          component={AnyPage}
          getId={({ params }) => (params as { id?: string } | undefined)?.id}
        />
        <Stack.Screen name="FILTERS" component={AnyPage} />
      </Stack.Navigator>
    ),
    { assetId: 'tidewrack', routes: [] },
  );
  // The links are read from the store, so the settings have to be requested and settled before the
  // first press.
  act(() => void store.dispatch(fetchAppSettings.request()));
  await settle();
  const choose = (title: string) => {
    // `getByRole` throws unless exactly one element matches, so this also demands a single button
    // on the page: the one that opens the list of links.
    fireEvent.press(screen.getByRole('button'));
    fireEvent.press(screen.getByRole('link', { name: title }));
  };
  return { store, choose };
}

test('a page of the menu is opened once and returned to, the home page and from a listing too', async () => {
  const { store, choose } = await openPages();
  choose('Films');
  choose('Shows');
  choose('Films');
  // The second press on Films returns to the page below Shows, and Shows leaves the stack.
  expect(openRoutes()).toEqual(['start', 'films']);
  act(() => void store.dispatch(setAppFilters({ genres: ['Drama'] })));
  act(() => navigationRef.navigate('FILTERS', { id: pageIds.films }));
  choose('Live');
  // Live takes the place of the listing, so the way back goes to Films and not to a listing whose
  // filters are cleared.
  expect(openRoutes()).toEqual(['start', 'films', 'live']);
  expect(store.getState().app.filters).toBeUndefined();
  choose('Home');
  expect(openRoutes()).toEqual(['start']);
});

test('a link out of the app opens only what is safe to open', async () => {
  const menu = ['javascript:alert(1)', 'https://example.com/shop'].map((url) => ({ title: url, url }));
  await renderForViewer(() => <Menu menu={menu} />, { assetId: 'tidewrack' });
  for (const { title } of menu) fireEvent.press(screen.getByText(title));
  expect(fakeLinks.opened).toEqual(['https://example.com/shop']);
});
