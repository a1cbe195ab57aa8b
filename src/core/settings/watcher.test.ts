/*
 * Checks the settings sagas, reducer and selectors without any component: actions go into a real
 * store, and a dev backend answers, with single responses replaced through backend.fail. start()
 * builds the store; its load() and use() dispatch and then wait until the requests have ended, so
 * the assertions after them see the outcome. The tests of the sign-in methods need no saga and
 * call the reducer and selectors directly.
 */
import { configure, waitFor } from '@testing-library/react-native';
import { combineReducers } from 'redux';
import { appReducer } from '@/core/store/appReducer';
import { selectError, selectIsError, selectIsLoading, selectIsSuccess } from '@/core/store/appSelectors';
import { createSagaStore } from '@/core/store/createSagaStore';
import { storeHolder } from '@/core/store/storeHolder';
import { i18n } from '@/core/translation/i18n';
import { setCurrentProfile, setFirebaseUser, viewerChanged } from '@/core/user/actions';
import type { Profile } from '@/core/user/records';
import { userReducer } from '@/core/user/reducer';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeOs } from '@/platform/os/fake';
import { connectBackend } from '../../../dev-server/testAdapter';
import * as actions from './actions';
import { settingsReducer } from './reducer';
import * as selectors from './selectors';
import { settingsSaga } from './watcher';

const backend = connectBackend();

// On a busy machine the usual second isn't always enough.
configure({ asyncUtilTimeout: 10_000 });

function start() {
  const store = createSagaStore(
    combineReducers({ app: appReducer, user: userReducer, settings: settingsReducer }),
    [settingsSaga],
  );
  storeHolder.set(store);
  // A request that was never made counts as ended too. load() relies on that, since without a
  // current profile no menu is asked for.
  const ended = (request: { type: string }) =>
    waitFor(() => expect(selectIsLoading(store.getState(), request.type)).toBe(false));
  return {
    store,
    ended,
    async load() {
      store.dispatch(actions.fetchAppSettings.request());
      // The settings come first because their saga is what asks for the menu.
      await ended(actions.fetchAppSettings.request);
      await ended(actions.fetchMenuWithInterests.request);
    },
    /** As a profile switch does it: the menu is asked for before and after the profile becomes current. */
    use(profile: Profile) {
      const menu = actions.fetchMenuWithInterests.request(profile.interests ?? []);
      const switching = [viewerChanged('profile'), menu, setCurrentProfile.success(profile), menu];
      // All four go out without a pause. menuForProfile waits for a microtask before it reads the
      // viewer, so even the first menu request finds the new profile current.
      for (const action of switching) store.dispatch(action);
      return ended(actions.fetchMenuWithInterests.request);
    },
    menu: () => selectors.selectMenuLinks(store.getState()).map(({ title }) => title),
  };
}

function familyProfile(name: string) {
  const profile = backend.state.accounts['viewer-family']?.profiles.find((one) => one.name === name);
  if (!profile) throw new Error(`No profile ${name}`);
  return profile;
}

const asked = (path: string) => backend.received.requests.filter((request) => request.path === path);

beforeEach(() => {
  backend.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn({ uid: 'viewer-family' });
});

describe('settings', () => {
  test('one load at a time; the interests follow where they are in use', async () => {
    const { store, load } = start();
    // With the one in load() this makes two requests in a row, of which one reaches the backend.
    store.dispatch(actions.fetchAppSettings.request());
    await load();
    expect(asked('/settings')).toHaveLength(1);
    expect(selectors.selectAppName(store.getState())).toBe('Lanterna');
    // The settings saga asks for the interests separately and load() doesn't wait for them, hence
    // the waitFor.
    await waitFor(() => expect(selectors.selectAvailableInterests(store.getState())).toContain('films'));

    const held = selectors.selectAppSettings(store.getState());
    await load();
    // toBe compares identity: an equal answer must leave the held object in place, so that
    // components which select it don't render again.
    expect(selectors.selectAppSettings(store.getState())).toBe(held);

    // This answer has neither menuLinks nor interestEnabled. The menu must come out as an empty
    // list, and the interests, asked for by the two loads before, must not be asked for a third
    // time.
    backend.fail('GET /settings', { status: 200, body: { appName: 'Other' }, times: 1 });
    await load();
    expect(selectors.selectMenuLinks(store.getState())).toEqual([]);
    expect(asked('/interests')).toHaveLength(2);
  });

  test.each([
    { name: 'a refusal', status: 503 },
    { name: "a proxy's page", status: 200 },
  ])('$name changes nothing and tells its text', async ({ status }) => {
    const { store, load } = start();
    await load();
    backend.fail('GET /settings', { status, body: '<h1>Back soon</h1>', times: 1 });
    await load();
    const { type } = actions.fetchAppSettings.request;
    // A page with status 200 has to fail just like the 503, with its text freed of tags as the
    // error and the earlier settings left in the store.
    expect(selectIsError(store.getState(), type)).toBe(true);
    expect(selectError(store.getState(), type)).toBe('Back soon');
    expect(selectors.selectAppName(store.getState())).toBe('Lanterna');
  });
});

describe('menu', () => {
  test('follows the profile, through later loads of the settings too', async () => {
    const { store, load, use, menu } = start();
    await load();
    // No profile is current yet, so this is the menu that the settings bring.
    const own = menu();
    await use(familyProfile('Lucy'));
    const kids = menu();
    expect(kids).toHaveLength(3);

    backend.fail('GET /menu', { status: 200, body: [{ title: 'New', uuid: 'new' }], times: 1 });
    const seen = new Set<string>();
    // Collects the titles at each change of the store. A Set keeps the order of insertion, so if
    // the general menu showed for a moment during the reload, it would stand as a third entry.
    const unsubscribe = store.subscribe(() => seen.add(menu().join()));
    await load();
    unsubscribe();
    expect([...seen]).toEqual([kids.join(), 'New']);
    expect(asked('/menu').at(-1)).toMatchObject({
      profileId: 'profile-lucy',
      query: { interests: 'family' },
    });

    // The refusals hit two different situations: a reload for the same profile keeps the menu it
    // has, while a switch to another profile falls back to the general one.
    backend.fail('GET /menu', { status: 403, times: 2 });
    await load();
    expect(menu()).toEqual(['New']);
    await use(familyProfile('Anna'));
    expect(menu()).toEqual(own);

    // An entry without a uuid isn't a page. As no other entry leads into the catalogue, the saga
    // resets the menu instead of storing this one.
    backend.fail('GET /menu', { status: 200, body: [{ title: 'Help', url: 'https://help.test' }], times: 1 });
    await use(familyProfile('Anna'));
    expect(menu()).toEqual(own);
    await use(familyProfile('Lucy'));
    // A change of account drops the profile's menu at once, with no request needed.
    store.dispatch(viewerChanged('account'));
    expect(menu()).toEqual(own);
  });

  test.each([
    { name: 'other', interests: ['family'] },
    { name: 'the same', interests: ['films'] },
  ])('of two profiles in quick succession the second counts, with $name interests', async ({ interests }) => {
    const { use, menu } = start();
    backend.fail('GET /menu', { delay: 100, times: 1 });
    const first = use(familyProfile('Anna'));
    // The first request has to be on its way before the switch, or there would be nothing to
    // overtake. Polling every 5 ms notices it well within the 100 ms delay.
    await waitFor(() => expect(asked('/menu')).toHaveLength(1), { interval: 5 });
    await use({ ...familyProfile('Lucy'), interests });
    await first;
    expect(menu()).toHaveLength(3);
    // menuForProfile asks again when the viewer changed during its request, so equal interests
    // still give one request for each profile, in this order.
    expect(asked('/menu').map(({ profileId }) => profileId)).toEqual(['profile-anna', 'profile-lucy']);
  });

  test('an answer that arrives after the sign-out is dropped', async () => {
    const { store, use, menu } = start();
    backend.fail('GET /menu', { delay: 20, times: 1 });
    const used = use(familyProfile('Lucy'));
    store.dispatch(viewerChanged('account'));
    store.dispatch(setFirebaseUser(undefined));
    await used;
    // 30 ms outlast the 20 ms delay, so an answer that wasn't dropped would be in the store by
    // now.
    await new Promise((resolve) => setTimeout(resolve, 30));
    // Settings were never loaded here, so there is no general menu to fall back to either.
    expect(menu()).toEqual([]);
  });
});

// Offered are the listed codes and the default, as far as the app's own language table knows them.
// In the first case `xx` drops out, `en` joins as the default, and the table's order puts it
// before `pl`. The second shows that a missing list leaves just the default.
test.each([
  {
    answer: { availableLanguagesIsoCodes: ['pl', 'xx'], defaultLanguageIsoCode: 'en' },
    offered: ['en', 'pl'],
  },
  { answer: { defaultLanguageIsoCode: 'de' }, offered: ['de'] },
])('languages of $answer', async ({ answer, offered }) => {
  const { store, ended } = start();
  // Before any answer the default is English.
  expect(selectors.selectAppDefaultLanguageIsoCode(store.getState())).toBe('en');
  backend.fail('GET /platform-language', { status: 200, body: answer, times: 1 });
  store.dispatch(actions.fetchAppLanguages.request());
  await ended(actions.fetchAppLanguages.request);
  const codes = selectors.selectAppLanguages(store.getState())?.map(({ alpha2 }) => alpha2);
  expect(codes).toEqual(offered);
  expect(selectors.selectAppDefaultLanguageIsoCode(store.getState())).toBe(answer.defaultLanguageIsoCode);
});

test('texts that arrive late still go to the language that they were fetched for', async () => {
  const { store, ended } = start();
  // Polish is asked for first but answers last, and the English request gets a page instead of
  // texts.
  backend.fail('GET /static/translations/pl.json', { delay: 20, status: 200, body: { 'genre.new': 'Nowy' } });
  backend.fail('GET /static/translations/en.json', { status: 200, body: '<p>Sign in to this network</p>' });
  store.dispatch(actions.fetchAppTranslations.request('pl'));
  store.dispatch(actions.fetchAppTranslations.request('en'));
  await waitFor(() => expect(selectors.selectTranslations(store.getState())).toBeDefined());
  await ended(actions.fetchAppTranslations.request);
  expect(selectIsSuccess(store.getState(), actions.fetchAppTranslations.request.type)).toBe(true);
  // The page must not be stored as an English dictionary.
  expect(Object.keys(selectors.selectTranslations(store.getState()) ?? {})).toEqual(['pl']);
  expect(i18n.t('genre.new', { lng: 'pl' })).toBe('Nowy');
  // A lookup that finds nothing returns its key, which shows that the Polish text didn't spill
  // over into the current language.
  expect(i18n.t('genre.new')).toBe('genre.new');
});

describe('sign-in methods', () => {
  // The system is shared by the module, and the first expectation of each case counts on Android.
  afterEach(() => fakeOs.set('android'));

  // The order is fixed and doesn't follow the list: Google comes before Apple on Android. On iOS
  // Google appears only if GOOGLE_IOS is listed beside GOOGLE, and GOOGLE_IOS alone gives nothing
  // on either system.
  test.each([
    { listed: ['APPLE', 'GOOGLE'], android: ['GOOGLE', 'APPLE'], ios: ['APPLE'] },
    {
      listed: ['GOOGLE', 'GOOGLE_IOS', 'FACEBOOK'],
      android: ['FACEBOOK', 'GOOGLE'],
      ios: ['FACEBOOK', 'GOOGLE'],
    },
    { listed: ['GOOGLE_IOS'], android: [], ios: [] },
  ])('social ones of $listed', ({ listed, android, ios }) => {
    const settings = settingsReducer(
      undefined,
      actions.fetchAppSettings.success({ authenticationProviders: listed }),
    );
    expect(selectors.selectSocialAuthenticationProviders({ settings })).toEqual(android);
    fakeOs.set('ios');
    // The same settings give another result after the switch, so the selector can't remember one
    // by the settings alone.
    expect(selectors.selectSocialAuthenticationProviders({ settings })).toEqual(ios);
  });

  test('of the service and of partners', () => {
    const authenticationProviders = ['PHONE_NUMBER', 'ORVANE_SSO', 'EMAIL_PASSWORD'];
    const settings = settingsReducer(
      undefined,
      actions.fetchAppSettings.success({ authenticationProviders }),
    );
    // Here too the order isn't that of the list, where the phone number comes first.
    expect(selectors.selectCustomAuthenticationProviders({ settings })).toEqual([
      'EMAIL_PASSWORD',
      'PHONE_NUMBER',
    ]);
    expect(selectors.selectSSOAuthenticationProviders({ settings })).toEqual(['ORVANE_SSO']);
  });
});
