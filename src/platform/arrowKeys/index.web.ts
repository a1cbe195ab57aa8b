import type { ArrowKeys, Direction } from './types';

const directions: Record<string, Direction | undefined> = { ArrowLeft: -1, ArrowRight: 1 };

export const arrowKeys: ArrowKeys = {
  subscribe(onPress) {
    function listen(event: KeyboardEvent) {
      const direction = directions[event.key];
      // With another key it is the browser's: "Alt" and the left one lead back.
      const isPlain = !event.altKey && !event.ctrlKey && !event.metaKey && !event.shiftKey;
      if (!direction || !isPlain || event.defaultPrevented) return;
      event.preventDefault();
      onPress(direction);
    }
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  },
};
