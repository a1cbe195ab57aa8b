import type { AriaAttributes, AriaRole, KeyboardEvent, MouseEvent } from 'react';

interface Meaning extends AriaAttributes {
  /** "button" when absent. */
  role?: AriaRole;
}

/** What an element that is no button needs to be pressed like one, by mouse and by keyboard. */
export function pressable(onClick: (event: MouseEvent<HTMLElement>) => void, meaning?: Meaning) {
  return {
    role: 'button',
    ...meaning,
    tabIndex: 0,
    onClick,
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      const { key, target, currentTarget, repeat } = event;
      if (target !== currentTarget || (key !== 'Enter' && key !== ' ')) return;
      event.preventDefault();
      if (!repeat) currentTarget.click();
    },
  };
}
