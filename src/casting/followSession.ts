import { storeHolder } from '@/core/store/storeHolder';
import { CastState, cast } from '@/platform/cast';
import { resetChromecastItem, setIsCasting } from './castingReducer';
import { noteCasting } from './hasCast';

/** Also while the connection to a television is lost for a moment. */
const ACTIVE_CHROMECAST_STATES: readonly (CastState | undefined)[] = [
  CastState.CONNECTED,
  CastState.CONNECTING,
];

let isFollowing = false;

function report() {
  const isCasting = ACTIVE_CHROMECAST_STATES.includes(cast.state.current());
  storeHolder.dispatch(setIsCasting(isCasting));
  if (isCasting) void noteCasting();
}

/** From now on the store knows whether a television is connected; it may have been since before a restart. */
export function followSession(): void {
  report();
  if (isFollowing) return;
  isFollowing = true;
  cast.state.subscribe(report);
  cast.subscribeToSessions(({ type }) => {
    if (type === 'ended' || type === 'startFailed') storeHolder.dispatch(resetChromecastItem());
  });
}

/** Resolves once a television that plays on from before a restart is known to the store. */
export async function findSession() {
  followSession();
  await cast.isReady;
}
