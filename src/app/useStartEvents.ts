/*
 * Sends one analytics event when the app's hook mounts and another once a login is complete in the
 * store. The two effects don't wait for each other, so their order isn't fixed: the first is held
 * up by the lookup of the referrer.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { EventContext, SchemaVersion, TrackEvent } from '@/common/analytics';
import { useTracker } from '@/core/tracker/useTracker';
import { selectFirebaseUserId, selectLoginMethod, selectUserLoggedIn } from '@/core/user/selectors';
import { device } from '@/platform/device';
import { os } from '@/platform/os';

export function useStartEvents() {
  const { trackEvent } = useTracker();
  const isLoggedIn = useSelector(selectUserLoggedIn);
  const loginMethod = useSelector(selectLoginMethod);
  const userId = useSelector(selectFirebaseUserId);

  useEffect(() => {
    getAttribution().then((eventContext) =>
      trackEvent({ event: TrackEvent.APPLICATION_READY, eventContext }),
    );
  }, [trackEvent]);

  useEffect(() => {
    // Method and id may reach the store after the login itself; the event waits for all three and
    // is sent again if one changes.
    if (!isLoggedIn || !loginMethod || !userId) return;
    trackEvent({
      event: TrackEvent.APPLICATION_LOGIN,
      data: { login_method: loginMethod.toLowerCase(), account_id: userId },
      version: SchemaVersion.V310,
    });
  }, [isLoggedIn, loginMethod, userId, trackEvent]);
}

/** Where the installation came from; only Android's store says so. */
async function getAttribution() {
  if (os() !== 'android') return undefined;
  try {
    const referrer = await device.installReferrer();
    return { context: EventContext.ATTRIBUTION_CONTEXT, data: { referrer }, version: SchemaVersion.V100 };
  } catch {
    // An unreadable referrer costs the event its context, not the event.
    return undefined;
  }
}
