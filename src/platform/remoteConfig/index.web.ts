/*
 * Lays the published values over the caller's defaults and wraps the result with readValues. Each
 * load asks anew, since nothing is kept between calls.
 */
import { buildSettings } from '@/platform/buildSettings';
import { readValues } from './readValues';
import type { RemoteConfig } from './types';

export const remoteConfig: RemoteConfig = {
  load: async (defaults) => readValues({ ...defaults, ...(await fetchPublished()) }),
};

async function fetchPublished() {
  const { REMOTE_CONFIG_URL } = buildSettings;
  // Without an address no request is made, and the defaults alone come back.
  if (!REMOTE_CONFIG_URL) return {};
  const response = await fetch(REMOTE_CONFIG_URL);
  if (response.ok) return response.json();
  // A failed status rejects the whole load, defaults included, so the caller has to catch it.
  throw Object.assign(new Error(`Request failed with status code ${response.status}`), { response });
}
