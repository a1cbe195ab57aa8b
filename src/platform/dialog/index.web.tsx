/*
 * Draws the browser's dialogs. `dialog.show` adds to the list in `openDialogs`, and `DialogHost`,
 * which has to be mounted for anything to appear, subscribes to it and draws an `AlertDialog` for
 * each entry. Clicks, Escape and the browser's own closing go back to the list, which drops the
 * entry and so unmounts its dialog.
 */
import { useEffect, useId, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { dialogCss } from './dialogCss';
import { type OpenDialog, openDialogs } from './openDialogs';
import { returnFocus } from './returnFocus';
import type { Dialog, DialogButton } from './types';

export const dialog: Dialog = { show: openDialogs.show };

/** Showing it as the browser's own modal puts it above everything else and keeps the focus inside. */
function AlertDialog({ shown }: { shown: OpenDialog }) {
  const element = useRef<HTMLDialogElement>(null);
  const first = useRef<HTMLButtonElement>(null);
  // Several dialogs can be open at once, so each needs its own ids for its title and message.
  const id = useId();
  const { title, message, buttons } = shown;
  // The last default button is the main one: of "Stay" with `cancel` and "Leave" without a style,
  // it is "Leave". With only `cancel` and `destructive` there is none, and the first button takes
  // the focus.
  const mainButton = buttons.findLast(({ style = 'default' }) => style === 'default');
  // Enter must not destroy anything by itself.
  const firstFocused = mainButton ?? buttons[0];

  // A layout effect, so that the modal is open and focused before the browser paints. It runs once
  // for each dialog, as the key is the entry's id.
  useLayoutEffect(() => {
    const opened = element.current;
    opened?.showModal();
    first.current?.focus();
    return () => {
      // Closed first, because the page below a modal is inert and can't take the focus.
      opened?.close();
      returnFocus();
    };
  }, []);

  const look = (button: DialogButton) =>
    button.style === 'destructive' ? 'destructive' : button === mainButton ? 'main' : 'quiet';

  return (
    <dialog
      ref={element}
      className="alert-dialog"
      role="alertdialog"
      aria-labelledby={`${id}-${title ? 'title' : 'message'}`}
      aria-describedby={title && message ? `${id}-message` : undefined}
      onClick={({ target }) => {
        // The element fills the window around the box, so it is the target only of clicks beside
        // the box; those inside bubble up with another target.
        if (target === element.current) openDialogs.dismiss(shown);
      }}
      onCancel={(event) => {
        // Else the browser would close it by itself, even with `cancelable: false`.
        event.preventDefault();
        openDialogs.dismiss(shown);
      }}
      onClose={({ currentTarget }) => currentTarget.open || openDialogs.close(shown)}
    >
      <div>
        {title && <h2 id={`${id}-title`}>{title}</h2>}
        {message && <p id={`${id}-message`}>{message}</p>}
        <footer>
          {buttons.map((button, index) => (
            <button
              key={index}
              ref={button === firstFocused ? first : undefined}
              type="button"
              data-look={look(button)}
              onClick={() => openDialogs.close(shown, button)}
            >
              {button.text}
            </button>
          ))}
        </footer>
      </div>
    </dialog>
  );
}

export function DialogHost() {
  const shown = useSyncExternalStore(openDialogs.subscribe, openDialogs.current);

  useEffect(() => {
    // Capturing, so that the press doesn't also close a modal below the dialog.
    const closeTop = (event: KeyboardEvent) => {
      // Read at each press, as the listener is added only once and would otherwise keep the list
      // of the first drawing.
      const top = openDialogs.current().at(-1);
      if (event.key !== 'Escape' || !top) return;
      event.preventDefault();
      event.stopPropagation();
      // A held key would close a whole pile, one dialog after another. Its repeats are still
      // stopped above, so that nothing below acts on them.
      if (!event.repeat) openDialogs.dismiss(top);
    };
    window.addEventListener('keydown', closeTop, { capture: true });
    return () => window.removeEventListener('keydown', closeTop, { capture: true });
  }, []);

  if (shown.length === 0) return null;
  return (
    <>
      <style>{dialogCss}</style>
      {shown.map((one) => (
        <AlertDialog key={one.id} shown={one} />
      ))}
    </>
  );
}
