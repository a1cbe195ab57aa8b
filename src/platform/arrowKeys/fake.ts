/*
 * Replaces the keyboard in tests: `press` calls the subscribed listeners at once, and a function
 * subscribed twice is called once.
 */
import type { ArrowKeys, Direction } from './types';

const listeners = new Set<(direction: Direction) => void>();

export const arrowKeys: ArrowKeys = {
  subscribe(onPress) {
    listeners.add(onPress);
    return () => listeners.delete(onPress);
  },
};

export const fakeArrowKeys = {
  press(direction: Direction) {
    for (const listener of listeners) listener(direction);
  },
};
