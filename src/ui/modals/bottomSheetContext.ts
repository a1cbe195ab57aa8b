/*
 * Carries the controls of a bottom sheet to the components that use it. Without a provider above
 * them they get the calls that do nothing, and still render.
 */
import { createContext, type ReactNode } from 'react';

interface BottomSheetHandle {
  backdrop: boolean;
  setBackdrop: (backdrop: boolean) => void;
  /** Without content the former one stays. */
  setContent: (content?: ReactNode) => void;
  setOnBackdropPressed: (handler: () => void) => void;
  expand: () => void;
  close: () => void;
}

const doNothing = () => {};

export const BottomSheetContext = createContext<BottomSheetHandle>({
  backdrop: false,
  setBackdrop: doNothing,
  setContent: doNothing,
  setOnBackdropPressed: doNothing,
  expand: doNothing,
  close: doNothing,
});
