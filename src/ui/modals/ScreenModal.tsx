import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { useCovering } from '@/platform/doubleTap';

export interface ScreenModalProps extends Omit<ModalProps, 'accessibilityLabel' | 'onDismiss'> {
  /** What a screen reader calls it. */
  label: string;
}

/** Lies above every screen, but makes way for the page that a link in it opens, and is there again after it. */
export function ScreenModal({ visible = true, label, ...props }: ScreenModalProps) {
  const isVisible = useIsFocused() && visible;
  useCovering(isVisible);
  // One that has closed would leave an empty box in a browser's page.
  const [isThere, setIsThere] = useState(isVisible);
  if (isVisible && !isThere) setIsThere(true);
  if (!isThere) return null;
  return (
    <Modal {...props} accessibilityLabel={label} visible={isVisible} onDismiss={() => setIsThere(false)} />
  );
}
