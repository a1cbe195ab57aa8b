import { useContext, useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { ChromecastControllerPresenceContext } from '@/core/presence/castPresence';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { selectFirebaseUserId, selectUserLoggedIn } from '@/core/user/selectors';
import { useNextEpisode } from '@/player/sources/useNextEpisode';
import { closeCurrentConnection } from './commands';
import { RemoteController } from './RemoteController';
import { useChromecastAsset } from './useChromecastAsset';
import { useChromecastNextEpisode } from './useChromecastNextEpisode';
import { useFollowPlaylist } from './useFollowPlaylist';
import { useFollowReceiver } from './useFollowReceiver';
import { useSaveCastProgress } from './useSaveCastProgress';

/** Takes care of what a television plays, for as long as one is connected, and shows the controls for it. */
export function RemoteControllerView() {
  const title = useChromecastAsset();
  const { nextEpisode } = useNextEpisode(title.chromecastActiveAsset);
  useFollowReceiver();
  useSaveCastProgress(title, nextEpisode);
  useFollowPlaylist(title.chromecastActivePlayback);
  useChromecastNextEpisode(title.chromecastActiveAsset, nextEpisode);
  useLeaveWithAccount();

  const { isActive: isPlayerActive } = useContext(PlayerPresenceContext);
  const { setActive } = useContext(ChromecastControllerPresenceContext);
  useEffect(() => {
    setActive(!isPlayerActive);
    return () => setActive(false);
  }, [setActive, isPlayerActive]);

  return !isPlayerActive && <RemoteController title={title} />;
}

type UserState = Parameters<typeof selectUserLoggedIn>[0];

const selectAccount = (state: UserState) =>
  selectUserLoggedIn(state) ? selectFirebaseUserId(state) : undefined;

/** The television was connected in the name of an account that has signed out. */
function useLeaveWithAccount() {
  const { getState } = useStore<UserState>();
  const account = useSelector(selectAccount);
  useEffect(() => {
    if (!account) return;
    // Signing out also builds the screens anew, so this may be the last that runs here.
    return () => {
      if (selectAccount(getState()) !== account) closeCurrentConnection();
    };
  }, [account, getState]);
}
