/*
 * Sets up the whole community for a test: one backend for the module, a drawn provider with the
 * feed inside, and handles to steer it. Probe sits beside the feed under the same provider and
 * copies the store out at each drawing, so a test can read it without a screen.
 */
import { act } from '@testing-library/react-native';
import type { ComponentProps, ComponentType } from 'react';
import { setAppOnline } from '@/core/settings/actions';
import { fakeNetwork } from '@/platform/network/fake';
import { renderUi } from '@/ui/renderUi';
import { connectBackend } from '../../dev-server/testAdapter';
import { CXOverlayProvider } from './screens/host/CXOverlayProvider';
import { type FeedTarget, SocialFeed } from './screens/host/SocialFeed';
import { videoRenderers } from './screens/host/videoRenderers';
import { type FeedStore, useFeedStore } from './store/ContextProvider';

export const backend = connectBackend();

export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

let feed = {} as FeedStore;
function Probe() {
  feed = useFeedStore();
  return null;
}

/** For tests: the community as a member of the development server sees it. Needs fake timers. */
export async function renderCommunity(
  userUniqueId = 'profile-anna',
  Feed: ComponentType<ComponentProps<typeof SocialFeed>> = SocialFeed,
) {
  const draw = (isTabFocused: boolean, target?: FeedTarget) => (
    <CXOverlayProvider
      apiKey="development"
      userUniqueId={userUniqueId}
      isInFront={isTabFocused}
      {...videoRenderers}
    >
      <Feed isTabFocused={isTabFocused} target={target} />
      <Probe />
    </CXOverlayProvider>
  );
  const { store, change } = renderUi(draw(true));
  const connect = (isOnline: boolean) =>
    act(async () => {
      // The fake network turns first, so whatever reacts to the store's change already meets it in
      // the new state.
      if (isOnline) fakeNetwork.goOnline();
      else fakeNetwork.goOffline();
      store.dispatch(setAppOnline(isOnline));
    });
  // Gives the start-up its time; the feed returned below is the one Probe saw last by then.
  await pass(100);
  const showTab = (...tab: Parameters<typeof draw>) => act(async () => change(draw(...tab)));
  return { feed, connect, showTab };
}
