import axios from 'axios';
import { buildSettings } from '@/platform/buildSettings';
import { getDefaultHeaders, noCacheHeaders } from './headers';

/** For what must work before anybody is signed in. */
export function nonAuthApi({ noCache = false } = {}) {
  return axios.create({
    baseURL: buildSettings.API_BASE_URL,
    headers: { ...getDefaultHeaders(), ...(noCache && noCacheHeaders) },
  });
}
