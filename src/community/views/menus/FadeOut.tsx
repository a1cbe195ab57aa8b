/*
 * Keeps a card mounted for 300 ms after its parent drops it, and tells it through context to close
 * meanwhile.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';

/** Milliseconds. */
const FADE = 300;

const IsOpen = createContext(true);

export const useIsOpen = () => useContext(IsOpen);

/** Draws a card until it has faded. */
export function FadeOut({ children }: { children: ReactNode }) {
  const [last, setLast] = useState(children);
  const isOpen = !!children;
  // Setting state during render makes React render again at once with the new children.
  if (isOpen && last !== children) setLast(children);
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setLast(null), FADE);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return <IsOpen value={isOpen}>{last}</IsOpen>;
}
