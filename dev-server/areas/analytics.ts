import type { Received, Routes, SelfDescribing } from '../types.ts';

interface TrackedEvent {
  /** The event and its contexts, each as JSON text inside an envelope. */
  ue_pr?: string;
  co?: string;
}

interface Envelope<Data> {
  data: Data;
}

function readEvents(body: unknown): Received['events'] {
  const { data = [] } = body as { data?: TrackedEvent[] };
  return data
    .filter(({ ue_pr }) => ue_pr)
    .map(({ ue_pr = '', co }) => ({
      event: (JSON.parse(ue_pr) as Envelope<SelfDescribing>).data,
      contexts: co ? (JSON.parse(co) as Envelope<SelfDescribing[]>).data : [],
    }));
}

/** The events among the items of a crash report, which is lines of JSON: its header, then a header before each item. */
function readCrashes(envelope: string): Received['crashes'] {
  const lines = envelope
    .split('\n')
    .filter(Boolean)
    .map((line) => JSON.parse(line) as Record<string, unknown>);
  return lines.filter((_, index) => index > 0 && lines[index - 1]?.type === 'event');
}

export const publicRoutes: Routes = {
  'POST /com.snowplowanalytics.snowplow/tp2': ({ body }, { state }) => {
    state.received.events.push(...readEvents(body));
    return { body: 'ok' };
  },
  'POST /:project/envelope': ({ body }, { state }) => {
    state.received.crashes.push(...readCrashes(String(body)));
    return { body: {} };
  },
  'POST /product-events': ({ body }, { state }) => {
    state.received.productEvents.push(body as Received['productEvents'][number]);
    return { status: 204 };
  },
};
