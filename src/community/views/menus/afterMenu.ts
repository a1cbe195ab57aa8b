import { os } from '@/platform/os';

const CLOSING_MS = 500;

/**
 * iOS opens no card while the menu is still closing. Elsewhere the menu first gives the focus back to its button, and
 * the card does so later.
 */
export function afterMenu(open: () => void) {
  setTimeout(open, os() === 'ios' ? CLOSING_MS : 0);
}
