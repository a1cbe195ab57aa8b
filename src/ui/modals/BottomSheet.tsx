/*
 * Passes its props on to the sheet host through the context, one effect for each concern. The
 * effects depend on the host's functions keeping their identity between renders.
 */
import { type ReactNode, useContext, useEffect } from 'react';
import { BottomSheetContext } from './bottomSheetContext';

interface BottomSheetProps {
  render?: ReactNode;
  active?: boolean;
  backdrop?: boolean;
  onBackdropPress?: () => void;
}

/** Draws nothing itself: the host around the screens shows the content. */
export function BottomSheet({ render, active = false, backdrop = false, onBackdropPress }: BottomSheetProps) {
  const { setOnBackdropPressed, expand, close, setBackdrop, setContent } = useContext(BottomSheetContext);

  // Without a handler an empty one is set, which also replaces that of an earlier sheet.
  useEffect(
    () => setOnBackdropPressed(onBackdropPress ?? (() => {})),
    [onBackdropPress, setOnBackdropPressed],
  );

  useEffect(() => (active ? expand() : close()), [active, expand, close]);

  // Returns `close` as the cleanup, so a sheet that unmounts while open doesn't stay on the
  // screen. A `close` that changed its identity would shut the sheet in the middle of its use.
  useEffect(() => close, [close]);

  // A `render` element created inline is new on each render, so the host then gets fresh content
  // each time.
  useEffect(() => {
    setBackdrop(backdrop);
    setContent(render);
  }, [backdrop, render, setBackdrop, setContent]);

  return null;
}
