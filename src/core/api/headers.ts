/*
 * Gathers the common headers anew at each call, so that a changed language counts from the next
 * request; an empty language or user agent is left out.
 */
import { getUserLanguage } from '@/core/translation/deviceLanguage';
import { device } from '@/platform/device';

/** What every request to the backend carries. */
export function getDefaultHeaders(): Record<string, string> {
  const language = getUserLanguage();
  return {
    ...(language && { Lang: language }),
    'x-platform': 'MOBILE',
    ...(device.userAgent && { 'User-Agent': device.userAgent }),
    'x-client-version': device.appVersion,
  };
}

export const noCacheHeaders = { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' };
