import { os } from '@/platform/os';

const CLOSING_MS = 500;

/** iOS opens no card while the menu is still closing. */
export function afterMenu(open: () => void) {
  if (os() === 'ios') setTimeout(open, CLOSING_MS);
  else open();
}
