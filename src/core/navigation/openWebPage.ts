import { links } from '@/platform/links';
import { isOwnAddress } from './isOwnAddress';
import { navigate } from './navigationRef';
import { RootNavigationScreenNames } from './screenNames';

/** Opens a page of the web, such as the terms; inside the app where the system would give the address back to it. */
export function openWebPage(url: string) {
  if (links.returnsOwn && isOwnAddress(url)) navigate(RootNavigationScreenNames.webView, { url });
  else links.open(url).catch(() => {});
}
