/*
 * Moves the film from the player to a chosen television. Choosing a device records an attempt,
 * ends the old session and asks for a new one; the film itself is cast later, when the session
 * event arrives. Asset, content and position are read from the player's store at that moment, so
 * playback may go on while the connection is made. Failures mark the held attempt, which is
 * returned beside the device list.
 */
import { useCallback, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { handleChromecastError } from '@/casting/titles/castErrors';
import { type CastRootState, castTitle } from '@/casting/titles/castTitle';
import { endSession } from '@/casting/titles/endSession';
import { getInitialPlaylistStartTime } from '@/common/playlist';
import { useNewestRun } from '@/common/useNewestRun';
import { type CastDevice, cast } from '@/platform/cast';
import { useLeavePlayer } from '@/player/screen/useLeavePlayer';
import { useVideoPlayerContext } from '@/player/state/VideoPlayerContext';

export interface Attempt {
  /** The device that was chosen last. */
  deviceId: string;
  /**
   * False from the choice onwards, true once starting the session or casting the film has failed;
   * choosing again replaces the whole attempt and so clears it.
   */
  isConnectionError: boolean;
}

/** From the choice of a device to the moment when the film goes on there, and the player has closed. */
export function useChromecastConnection({ onConnectionSuccess }: { onConnectionSuccess: () => void }) {
  const store = useStore<CastRootState>();
  const { store: player } = useVideoPlayerContext();
  const leavePlayer = useLeavePlayer();
  const devices = useSyncExternalStore(cast.devices.subscribe, cast.devices.current);
  const [attempt, setAttempt] = useState<Attempt>();
  const beginAttempt = useNewestRun();

  // Without an argument this marks whichever attempt is held. With one, it marks it only if that
  // same object is still held, so a late failure of device A leaves a newer attempt on device B
  // alone. With none held, nothing changes.
  const fail = useCallback(
    (tried?: Attempt) =>
      setAttempt((held) =>
        held && (!tried || tried === held) ? { ...held, isConnectionError: true } : held,
      ),
    [],
  );

  const castFilm = async () => {
    const { asset, content } = player.getState();
    if (!asset || !content) return fail();
    const outcome = await castTitle(
      store,
      { asset, content },
      {
        reportedAs: 'chromecastConnection',
        findStart({ frames }) {
          const { currentSecond, activePlaylist } = player.getState();
          // A position of 754 is passed on as 754, while 0 counts as not yet begun and takes the
          // start time from the playlist and the frames.
          const startTime = currentSecond || getInitialPlaylistStartTime(activePlaylist, frames);
          return { startTime, initialPlaylist: activePlaylist };
        },
        onRefused: (error) => console.warn('The television refused the film', error),
        onPlaying() {
          onConnectionSuccess();
          leavePlayer();
        },
      },
    );
    // Another television may have been chosen meanwhile.
    if (outcome === 'failed') fail(attempt);
  };
  // The subscription below outlives single renders, because `fail` is stable. Without this ref it
  // would keep the first render's `castFilm` and an attempt that is still undefined.
  const latest = useRef({ castFilm, hasChosen: false });
  latest.current = { castFilm, hasChosen: attempt !== undefined };

  useEffect(
    () =>
      cast.subscribeToSessions(({ type }) => {
        const { castFilm, hasChosen } = latest.current;
        if (type === 'startFailed') fail();
        // One that comes back by itself has a film of its own, which nobody here wants to end.
        else if (type === 'started' || (type === 'resumed' && hasChosen)) void castFilm();
      }),
    [fail],
  );

  // The attempt is set before the first wait, so that a session event finds it. After each wait
  // `aborted` is checked, so that a run overtaken by a newer choice neither starts its session nor
  // marks the newer attempt.
  const startNewChromecastSession = async ({ deviceId }: CastDevice) => {
    const thisAttempt = beginAttempt();
    setAttempt({ deviceId, isConnectionError: false });
    await endSession().catch(handleChromecastError);
    if (thisAttempt.aborted) return;
    const isStarting = await cast.startSession(deviceId).catch(handleChromecastError);
    if (!isStarting && !thisAttempt.aborted) fail();
  };

  return { chromecastDevices: toOnePerAddress(devices), attempt, startNewChromecastSession };
}

/** A television can announce itself several times. Not every phone tells the addresses. */
function toOnePerAddress(devices: readonly CastDevice[]) {
  // `add` returns the set, which is truthy, so the first device of an address passes and later
  // ones fail `has`. From A, A, none, B the first A, the one without an address and B remain, in
  // that order.
  const addresses = new Set<string>();
  return devices.filter(
    ({ ipAddress }) => !ipAddress || (!addresses.has(ipAddress) && addresses.add(ipAddress)),
  );
}
