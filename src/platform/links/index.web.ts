import { isOpenable } from './isOpenable';
import type { Links } from './types';

// Read before the navigator writes its own address.
const launchUrl = window.location.href;

export const links: Links = {
  showAddress: true,
  returnsOwn: false,
  launchUrl: async () => launchUrl,
  // A browser opens each new address in a new page.
  subscribe: () => () => {},
  async open(url) {
    if (!isOpenable(url)) throw new Error('The scheme of this address is not opened');
    if (/^http/i.test(url)) window.open(url, '_blank', 'noopener');
    // In a window of its own, another app's address would leave an empty tab behind.
    else window.location.assign(url);
  },
  // The browser keeps its settings for itself.
  openAppSettings: async () => {},
};
