import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

export interface Keyboard {
  /** Tells whether the on-screen keyboard has come or gone. Gives the function that ends the subscription. */
  subscribe(listener: (visible: boolean) => void): () => void;
  isVisible(): boolean;
  dismiss(): void;
}

/** How a view makes room: it shrinks, moves up, or gains padding at its bottom, on phones in place of its own. */
export type KeyboardRoomBehavior = 'height' | 'position' | 'padding';

export interface KeyboardRoomProps extends ViewProps {
  behavior?: KeyboardRoomBehavior;
  children?: ReactNode;
}
