/*
 * Builds the world in which player tests run: the development server's backend, a seeded login, a
 * filled store and a navigation stack. renderPlayerScreen mounts a whole screen in it, and
 * renderInPlayer goes the same way with a provider whose state the caller decides. Both settle
 * before they return, so the first requests have had their turns. The backend is connected once
 * per import, so tests in a file share its state until they reset it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType, ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import '@/core/translation/i18n';
import { createStore } from '@/app/store';
import { getAsset } from '@/catalogue/assets/service';
import { ContentType, getAssetContentWithType } from '@/common/asset';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { PlayerRouteParams } from '@/core/navigation/playerRoute';
import { PlayerPresenceProvider } from '@/core/presence/PlayerPresenceProvider';
import { setCurrentProfile, setFirebaseUser, setUserDetails } from '@/core/user/actions';
import { identity } from '@/platform/identity';
import { fakeIdentity } from '@/platform/identity/fake';
import { fakeTracker } from '@/platform/tracker/fake';
import { seededLogins } from '../../dev-server/data/accounts';
import { connectBackend } from '../../dev-server/testAdapter';
import { useVideoPlayerContext, type VideoPlayerContextValue } from './state/VideoPlayerContext';
import { VideoPlayerProvider, type VideoPlayerProviderProps } from './state/VideoPlayerProvider';
import type { VideoPlayerState } from './state/videoPlayerState';

export const backend = connectBackend();

const Stack = createNativeStackNavigator();
/**
 * With metrics given from the start, the SafeAreaProvider renders its children at once instead of
 * waiting for a native measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 740, height: 360 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const Nothing = () => null;

/** Lets requests end that are under way, with real and with fake timers. */
export const settle = async () => {
  // An answer often sets off the next request, so one round isn't enough. The rounds don't move a
  // fake clock: what waits for a timer stays pending until the test advances it.
  for (let turn = 0; turn < 20; turn++) await act(async () => {});
};

/** The data of the events with this name, oldest first. */
export const sentEvents = (name: string) =>
  fakeTracker.events.filter(({ event }) => event.schema.includes(`/${name}/`)).map(({ event }) => event.data);

/** For tests: a signed-in viewer's client whose stack has the player open above an asset. */
export async function renderPlayerScreen(
  Player: ComponentType,
  params: Partial<PlayerRouteParams>,
  login: keyof typeof seededLogins = 'solo',
) {
  // The fakes outlive a single test, so they are emptied first. The sign-in has to follow the
  // reset and precede currentUser(), which fills the store.
  fakeTracker.reset();
  fakeIdentity.reset();
  fakeIdentity.signIn(seededLogins[login]);
  const store = createStore();
  store.dispatch(setFirebaseUser(identity.currentUser() ?? undefined));
  const account = backend.state.accounts[seededLogins[login].uid];
  // A login without an account on the backend still renders, but with neither user details nor a
  // profile.
  if (account) store.dispatch(setUserDetails(account));
  store.dispatch(setCurrentProfile.success(account?.profiles[0]));

  // The player lies on top of ASSET, so that going back has somewhere to land. MAIN and REGISTER
  // are empty places that the player can navigate to.
  const screen = render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={metrics}>
        <PlayerPresenceProvider>
          <NavigationContainer
            ref={navigationRef}
            initialState={{ routes: [{ name: 'ASSET' }, { name: 'PLAYER', params }] }}
          >
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="ASSET" component={Nothing} />
              <Stack.Screen name="MAIN" component={Nothing} />
              <Stack.Screen name="REGISTER" component={Nothing} />
              <Stack.Screen name="PLAYER">{() => <Player />}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </PlayerPresenceProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  await settle();
  return { ...screen, store };
}

function HandOver({ to }: { to: (player: VideoPlayerContextValue) => void }) {
  // Runs during each render, so the holder gets the newest context value. It has to sit inside the
  // provider.
  to(useVideoPlayerContext());
  return null;
}

/** For tests of what lies over the picture: the player around it holds the given state. */
export async function renderInPlayer(
  element: ReactElement,
  state: Partial<VideoPlayerState> & Pick<VideoPlayerProviderProps, 'watchedSecond'> = {},
) {
  // Spread after the state, so these mocks win over callbacks passed in with it. They record calls
  // and do nothing else; a refresh brings no new source.
  const surroundings = { onVideoError: jest.fn(), handleRefreshSource: jest.fn() };
  const held: { player?: VideoPlayerContextValue } = {};
  const show = () => (
    <VideoPlayerProvider {...(state as VideoPlayerProviderProps)} {...surroundings}>
      <HandOver
        to={(player) => {
          held.player = player;
        }}
      />
      {element}
    </VideoPlayerProvider>
  );
  const screen = await renderPlayerScreen(show, {});
  if (!held.player) throw new Error('The player was not rendered');
  // This is the context value as it was after settling. State that changes later has to be read
  // from its store.
  return { ...screen, ...surroundings, player: held.player };
}

/** An asset of the development server with the content to play. */
export async function findPlayable(id: string, type: ContentType = ContentType.MAIN) {
  // This may run before renderPlayerScreen has signed anybody in. That function resets the
  // identity and signs in anew.
  if (!identity.currentUser()) fakeIdentity.signIn(seededLogins.solo);
  const asset = await getAsset(id);
  const content = getAssetContentWithType(asset, type);
  // Stops a test with a wrong id or type here, instead of letting it render a player without
  // content.
  if (!content) throw new Error(`"${id}" has no content of the type ${type}`);
  return { asset, content };
}
