/*
 * Posts each event as JSON to the address in the build settings. All three methods end in one
 * function, which returns without waiting for the answer.
 */
import { buildSettings } from '@/platform/buildSettings';
import type { ProductEvents } from './types';

export const productEvents: ProductEvents = {
  signUp: (method) => log('sign_up', { method }),
  purchase: (items) => log('purchase', { items }),
  log,
};

function log(name: string, params: object) {
  const { PRODUCT_EVENTS_URL } = buildSettings;
  // A build without an address logs nothing.
  if (!PRODUCT_EVENTS_URL) return;
  // Often the page is left right after the event.
  const request = { method: 'POST', keepalive: true, headers: { 'Content-Type': 'application/json' } };
  // A failed request is swallowed here; otherwise it would surface as an unhandled rejection.
  fetch(PRODUCT_EVENTS_URL, { ...request, body: JSON.stringify({ name, params }) }).catch(() => {});
}
