import { buildSettings } from '@/platform/buildSettings';

/** Scheme and host. */
const siteOf = (url: string) => url.match(/^https?:\/\/[^/?#\\]+/i)?.[0].toLowerCase();

/** Whether an address lies on one of the service's two sites, which phones hand over to the app. */
export function isOwnAddress(url: string) {
  const site = siteOf(url);
  const { WEB_CLIENT_URL, FIREBASE_DYNAMIC_URL } = buildSettings;
  return !!site && [WEB_CLIENT_URL, FIREBASE_DYNAMIC_URL].some((own) => siteOf(own) === site);
}
