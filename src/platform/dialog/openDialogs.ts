/*
 * Keeps the open dialogs in one list for the whole module. Each change puts a new array in its
 * place before the listeners are called, because `useSyncExternalStore` tells a change by
 * identity.
 */
import type { DialogButton, DialogOptions } from './types';

export interface OpenDialog extends DialogOptions {
  id: number;
  buttons: readonly DialogButton[];
}

let dialogs: readonly OpenDialog[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function set(next: readonly OpenDialog[]) {
  dialogs = next;
  for (const listener of listeners) listener();
}

/** The newest comes last and lies on top. */
export const openDialogs = {
  current: () => dialogs,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
  show(options: DialogOptions) {
    lastId += 1;
    // An empty array gets the "OK" too: without any button, a dialog that isn't cancelable could
    // not be closed.
    const buttons = options.buttons?.length ? options.buttons : [{ text: 'OK' }];
    set([...dialogs, { ...options, buttons, id: lastId }]);
  },
  close(dialog: OpenDialog, button?: DialogButton) {
    // Found by identity, so callers pass the object from `current()`. A second closing ends here,
    // which keeps `onClose` to one call.
    if (!dialogs.includes(dialog)) return;
    // Before the callbacks, so that they may open another dialog or close this one again.
    set(dialogs.filter((other) => other !== dialog));
    dialog.onClose?.();
    button?.onPress?.();
  },
  dismiss(dialog: OpenDialog) {
    if (dialog.cancelable !== false) openDialogs.close(dialog);
  },
};
