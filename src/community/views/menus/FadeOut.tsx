import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { DOUBLE_TAP } from '@/common/constants';

const IsOpen = createContext(true);

export const useIsOpen = () => useContext(IsOpen);

/** Draws a card a moment longer than asked: while it fades, it takes the second half of a double tap. */
export function FadeOut({ children }: { children: ReactNode }) {
  const [last, setLast] = useState(children);
  const isOpen = !!children;
  if (isOpen && last !== children) setLast(children);
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setLast(null), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return <IsOpen value={isOpen}>{last}</IsOpen>;
}
