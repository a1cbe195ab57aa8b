import { os } from '@/platform/os';
import { MODAL_CHANGE } from '@/ui/modals/modalChange';

/**
 * iOS opens no card while the menu is still closing. Elsewhere the menu first gives the focus back to its button, and
 * the card does so later.
 */
export function afterMenu(open: () => void) {
  setTimeout(open, os() === 'ios' ? MODAL_CHANGE : 0);
}
