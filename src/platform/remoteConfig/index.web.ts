import axios from 'axios';
import { buildSettings } from '@/platform/buildSettings';
import { readValues } from './readValues';
import type { RemoteConfig } from './types';

export const remoteConfig: RemoteConfig = {
  load: async (defaults) => readValues({ ...defaults, ...(await fetchPublished()) }),
};

async function fetchPublished() {
  const { REMOTE_CONFIG_URL } = buildSettings;
  if (!REMOTE_CONFIG_URL) return {};
  const { data } = await axios.get<unknown>(REMOTE_CONFIG_URL);
  // The sign-in page of a public network answers 200 too.
  if (typeof data !== 'object') throw new Error('The remote configuration is no record.');
  return data;
}
