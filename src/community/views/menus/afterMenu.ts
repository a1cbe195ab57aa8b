import { os } from '@/platform/os';

const CLOSING_MS = 500;

/**
 * iOS opens no card while the menu is still closing. Elsewhere the keyboard is first to be back at the menu's button,
 * where it returns after the card.
 */
export function afterMenu(open: () => void) {
  setTimeout(open, os() === 'ios' ? CLOSING_MS : 0);
}
