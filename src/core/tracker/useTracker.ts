/*
 * Sends analytics events together with contexts that describe the viewer, the client and, if
 * given, the event itself. One-time events go out without a known account but are held back once
 * sent; other events need an account and are dropped without one. Refs hold the installation id
 * and the record of sent one-time events, so that changing them causes no render.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useSelector, useStore } from 'react-redux';
import {
  checkIfOneTimeEvent,
  EventContext,
  excludeUserContext,
  SchemaVersion,
  TrackEvent,
  trackerSchema,
} from '@/common/analytics';
import type { UserState } from '@/core/user/records';
import { selectCurrentProfileUuid, selectFirebaseUserId, selectUserDetailsId } from '@/core/user/selectors';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { tracker } from '@/platform/tracker';
import type { SelfDescribingJson } from '@/platform/tracker/types';
import { AppInstallationId } from './AppInstallationId';

export interface TrackEventParams {
  event: TrackEvent;
  data?: Record<string, unknown>;
  version?: SchemaVersion;
  eventContext?: { context: EventContext; data: Record<string, unknown>; version?: SchemaVersion };
}

interface WithUser {
  user: UserState;
}

/**
 * Both functions stay the same for the life of the component and read the viewer when they are called, so that
 * nothing renders again for analytics.
 */
export function useTracker() {
  const store = useStore<WithUser>();
  const identityId = useSelector(selectFirebaseUserId);
  // Arrives asynchronously; an event sent before then carries an undefined installation id.
  const installationId = useRef<string>(undefined);
  // Belongs to one mounted component: another user of the hook keeps its own record.
  const sentOnce = useRef(new Set<TrackEvent>());

  useEffect(() => {
    AppInstallationId.getId().then((id) => {
      installationId.current = id;
    });
  }, []);

  useEffect(() => {
    if (!identityId) return;
    const sent = sentOnce.current;
    // Runs when a known identity changes or goes away, so the next sign-in can send its login
    // event. The first identity to arrive triggers no cleanup, and a login sent just before it
    // still counts.
    return () => void sent.delete(TrackEvent.APPLICATION_LOGIN);
  }, [identityId]);

  const getContextData = useCallback(
    (event: TrackEvent): SelfDescribingJson[] => {
      const accountId = selectUserDetailsId(store.getState());
      if (!accountId || excludeUserContext(event)) return [getClientContext()];
      const user = {
        account_id: accountId,
        profile_id: selectCurrentProfileUuid(store.getState()) ?? accountId,
        installation_id: installationId.current,
      };
      const schema = trackerSchema(EventContext.USER_CONTEXT, SchemaVersion.V110);
      return [{ schema, data: user }, getClientContext()];
    },
    [store],
  );

  const trackEvent = useCallback(
    ({ event, data = {}, version, eventContext }: TrackEventParams) => {
      const isOneTime = checkIfOneTimeEvent(event);
      // A dropped event returns undefined, a sent one returns its record and contexts.
      if (!isOneTime && !selectUserDetailsId(store.getState())) return;
      if (isOneTime && sentOnce.current.has(event)) return;
      if (isOneTime) sentOnce.current.add(event);

      const contexts = getContextData(event);
      if (eventContext) {
        const schema = trackerSchema(eventContext.context, eventContext.version);
        // `getContextData` builds a new array for each call, so adding to it affects this event
        // alone.
        contexts.push({ schema, data: eventContext.data });
      }
      const record = { schema: trackerSchema(event, version), data };
      tracker.sendEvent(record, contexts);
      return { event: record, contexts };
    },
    [store, getContextData],
  );

  return { trackEvent, getContextData };
}

function getClientContext(): SelfDescribingJson {
  // Read at each call, so an event reflects the settings at the time it is sent. `development` is
  // shortened to `dev`; other names pass unchanged.
  const { ENVIRONMENT } = buildSettings;
  return {
    schema: trackerSchema(EventContext.CLIENT_CONTEXT),
    data: {
      client_id: ENVIRONMENT === 'development' ? 'dev' : ENVIRONMENT,
      client_version: device.appVersion,
    },
  };
}
