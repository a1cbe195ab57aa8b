import { links } from '@/platform/links';
import { isOwnAddress } from './isOwnAddress';
import { navigate } from './navigationRef';
import { RootNavigationScreenNames } from './screenNames';

/** Opens a page of the web, such as the terms. Phones hand addresses of the service's own site back to the app. */
export function openWebPage(url: string) {
  if (isOwnAddress(url) && !links.showAddress) navigate(RootNavigationScreenNames.webView, { url });
  else links.open(url).catch(() => {});
}
