/*
 * Lets tests act as the viewer: dialogs go into the same list as in the browser, but nothing is
 * drawn, and `press` and `dismiss` close the top one by that list's rules.
 */
import { openDialogs } from './openDialogs';
import type { Dialog } from './types';

export const dialog: Dialog = { show: openDialogs.show };

export const DialogHost = () => null;

const top = () => openDialogs.current().at(-1);

export const fakeDialog = {
  /** The dialog on top. */
  current: top,
  press(text: string) {
    const shown = top();
    // The text has to match exactly, and the first match wins.
    const button = shown?.buttons.find((candidate) => candidate.text === text);
    if (!shown || !button) throw new Error(`No dialog with the button "${text}" is open`);
    openDialogs.close(shown, button);
  },
  /** Touches the screen outside the dialog. */
  dismiss() {
    const shown = top();
    if (!shown) throw new Error('No dialog is open');
    // One with `cancelable: false` stays open, without an error.
    openDialogs.dismiss(shown);
  },
};
