import { useEffect, useRef } from 'react';
import type { KeptFocusProps } from './types';

/**
 * What lies behind may still be seen, but the keyboard doesn't reach it. A screen that comes back to the front gives
 * the keyboard the place from which the viewer left.
 */
export function KeptFocus({ isInFront, children }: KeptFocusProps) {
  const screen = useRef<HTMLDivElement>(null);
  const left = useRef<HTMLElement>(undefined);

  useEffect(() => {
    const remember = ({ target }: FocusEvent) => {
      left.current = target as HTMLElement;
      // Browsers leave alone what is in view by its edge only.
      if (left.current.matches(':focus-visible')) {
        left.current.scrollIntoView({ block: 'nearest', inline: 'nearest' });
      }
    };
    const element = screen.current;
    element?.addEventListener('focusin', remember);
    return () => element?.removeEventListener('focusin', remember);
  }, []);

  useEffect(() => {
    // Whoever came by a tab or a field of the page in front stays there.
    if (isInFront && document.activeElement === document.body) left.current?.focus({ preventScroll: true });
  }, [isInFront]);

  return (
    <div ref={screen} inert={!isInFront} style={{ display: 'contents' }}>
      {children}
    </div>
  );
}
