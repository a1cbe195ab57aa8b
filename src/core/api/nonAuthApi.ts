import { buildSettings } from '@/platform/buildSettings';
import { getDefaultHeaders, noCacheHeaders } from './headers';
import { HttpClient } from './http';

/** For what must work before anybody is signed in. */
export function nonAuthApi({ noCache = false } = {}) {
  return new HttpClient({
    baseUrl: buildSettings.API_BASE_URL,
    getHeaders: () => ({ ...getDefaultHeaders(), ...(noCache && noCacheHeaders) }),
  });
}
