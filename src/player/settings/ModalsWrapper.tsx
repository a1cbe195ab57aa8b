/*
 * Mounts each player modal only while its flag in the player's state is set, so its local state
 * starts anew at each opening. PlayerCasting is always mounted.
 */
import { PlayerCasting } from '@/casting/player/PlayerCasting';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { EpisodeSelectorModal } from './EpisodeSelectorModal';
import { SettingsModal } from './SettingsModal';
import { TracksModal } from './TracksModal';

/** The player's modals that are open. */
export function ModalsWrapper() {
  const { settingsModal, tracksModal, episodeSelectorModal } = useVideoPlayerState(
    (state) => state.modalsVisibility,
  );
  // Without a parent there are no seasons to list, so the flag alone doesn't open the selector.
  const hasParent = useVideoPlayerState(({ parent }) => parent !== undefined);
  return (
    <>
      {settingsModal && <SettingsModal />}
      {tracksModal && <TracksModal />}
      {episodeSelectorModal && hasParent && <EpisodeSelectorModal />}
      <PlayerCasting />
    </>
  );
}
