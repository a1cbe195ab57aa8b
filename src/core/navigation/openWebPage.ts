import { buildSettings } from '@/platform/buildSettings';
import { links } from '@/platform/links';
import { navigate } from './navigationRef';
import { RootNavigationScreenNames } from './screenNames';

/** Opens a page of the web, such as the terms. Phones hand addresses of the service's own site back to the app. */
export function openWebPage(url: string) {
  const ownSites = [buildSettings.WEB_CLIENT_URL, buildSettings.FIREBASE_DYNAMIC_URL].filter(Boolean);
  const isOwn = ownSites.some((site) => url.startsWith(site));
  if (isOwn && !links.showAddress) navigate(RootNavigationScreenNames.webView, { url });
  else links.open(url).catch(() => {});
}
