import { backKey } from '@/platform/backKey';
import { buildSettings } from '@/platform/buildSettings';
import { os } from '@/platform/os';
import { holdLock } from '@/platform/otherPages/holdLock';
import type { Checkout, CheckoutResult } from './types';

const fill =
  'position: fixed; inset: 0; width: 100%; height: 100%; max-width: none; max-height: none; border: 0;';

/** Milliseconds that the page may take to load, and then to speak. */
const LOADING_PATIENCE = 30_000;
const PATIENCE = 3000;

/** The gateway's page says "ready" when it wants the options, and later how it ended. */
type Message = 'ready' | 'authorised' | 'closed';

/** In another tab the customer could pay a second time. */
const lock = (onLost: () => void) => holdLock('payment', { steal: true }, onLost);

export const checkout: Checkout = {
  isAllowed: () => os() === 'android',
  lock,
  async open(options, signal) {
    const { CHECKOUT_PAGE_URL } = buildSettings;
    if (!CHECKOUT_PAGE_URL) throw new Error('No page to pay on is set');
    const { href, origin } = new URL(CHECKOUT_PAGE_URL, window.location.href);

    const dialog = document.createElement('dialog');
    dialog.setAttribute('style', `${fill} margin: 0; padding: 0; outline: 0; background: rgba(0, 0, 0, 0.7)`);
    const frame = document.createElement('iframe');
    frame.src = href;
    frame.title = 'Checkout';
    frame.allow = 'payment';
    // Else a browser puts white behind a page that is less dark than the app.
    frame.setAttribute('style', `${fill} color-scheme: normal; visibility: hidden`);
    dialog.append(frame);
    document.body.append(dialog);
    dialog.showModal();
    // Not the frame, which would keep the Escape key to itself.
    dialog.tabIndex = -1;
    dialog.focus();

    return new Promise((resolve, reject) => {
      let isReady = false;
      // Who hasn't been in the page can't have paid on it.
      let isEntered = false;
      const enter = () => {
        isEntered = true;
      };
      const end = () => {
        window.removeEventListener('message', receive);
        window.removeEventListener('blur', enter);
        releaseBackKey();
        unlock();
        dialog.remove();
      };
      const close = (result: CheckoutResult) => {
        end();
        resolve(result);
      };
      const receive = ({ source, origin: sender, data }: MessageEvent<Message>) => {
        if (source !== frame.contentWindow || sender !== origin) return;
        isReady = true;
        // Until then it may be the browser's own error page.
        frame.style.visibility = 'visible';
        if (data === 'ready') frame.contentWindow?.postMessage(options, origin);
        else if (data === 'authorised' || data === 'closed') close(data);
      };
      const giveUp = () => {
        if (isReady) return;
        end();
        reject(new Error('The gateway does not answer'));
      };
      // The gateway's answer may be on its way, or lost.
      const leave = () => close(isEntered ? 'left' : 'closed');
      const releaseBackKey = backKey.subscribe(() => {
        leave();
        return true;
      });
      const unlock = lock(leave);
      window.addEventListener('message', receive);
      window.addEventListener('blur', enter);
      dialog.addEventListener('close', leave);
      signal?.addEventListener('abort', leave);
      setTimeout(giveUp, LOADING_PATIENCE);
      // A browser also calls its own error page loaded.
      frame.addEventListener('load', () => setTimeout(giveUp, PATIENCE));
    });
  },
};
