/*
 * Works out from the visual viewport how much of the page the on-screen keyboard covers.
 * `keyboard` turns that height into shown or hidden, and `KeyboardRoom` into the space its view
 * has to give up. Both look again at each resize of the viewport.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { Keyboard, KeyboardRoomProps } from './types';

// The browser's own bars also take height from the page, but less than any keyboard.
const smallestKeyboard = 120;

const viewport = window.visualViewport;

function hiddenHeight() {
  if (!viewport) return 0;
  // Zooming in shrinks what is visible as well, which the scale undoes.
  const hidden = document.documentElement.clientHeight - viewport.height * viewport.scale;
  // On a page 800 high, a viewport of 500 hides 300; one of 740 hides 60, which counts as nothing.
  return hidden < smallestKeyboard ? 0 : hidden;
}

const isVisible = () => hiddenHeight() > 0;

export const keyboard: Keyboard = {
  subscribe(listener) {
    let known = isVisible();
    const report = () => {
      // One movement of the keyboard can bring many resizes, but the listener hears only of a real
      // change.
      if (isVisible() === known) return;
      known = !known;
      listener(known);
    };
    viewport?.addEventListener('resize', report);
    return () => viewport?.removeEventListener('resize', report);
  },
  isVisible,
  dismiss() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
};

export function KeyboardRoom({ behavior, style, ...props }: KeyboardRoomProps) {
  const view = useRef<View>(null);
  const [room, setRoom] = useState(0);

  useEffect(() => {
    const measure = () => {
      view.current?.measureInWindow((_x, y, _width, height) => {
        const hidden = hiddenHeight();
        const below = document.documentElement.clientHeight - (y + height);
        // What lies below the view is already room: with 300 hidden and 100 below it, the view
        // gives up 200.
        setRoom(Math.max(0, hidden - below));
      });
    };
    measure();
    viewport?.addEventListener('resize', measure);
    return () => viewport?.removeEventListener('resize', measure);
  }, []);

  // Without a behavior, and for `height` too, the view gets padding.
  const shift = behavior === 'position' ? { bottom: room } : { paddingBottom: room };
  return <View ref={view} style={[style, room > 0 && shift]} {...props} />;
}
