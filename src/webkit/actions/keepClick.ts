import type { MouseEvent } from 'react';

/** The tile or link around a button doesn't get its click. */
export function keepClick(event: MouseEvent) {
  event.preventDefault();
  event.stopPropagation();
}
