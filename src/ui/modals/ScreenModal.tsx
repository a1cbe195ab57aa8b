import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { useCovering } from '@/platform/doubleTap';

export interface ScreenModalProps extends Omit<ModalProps, 'accessibilityLabel' | 'onDismiss'> {
  /** What a screen reader calls it. */
  label: string;
}

/** It turns with the app. An iPhone stops an app whose modal can't lie as the app does, in a film for example. */
const SIDES: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

/** Lies above every screen, but makes way for the page that a link in it opens, and is there again after it. */
export function ScreenModal({ visible = true, label, ...props }: ScreenModalProps) {
  const isVisible = useIsFocused() && visible;
  useCovering(isVisible);
  // One that has closed would leave an empty box in a browser's page.
  const [isThere, setIsThere] = useState(isVisible);
  if (isVisible && !isThere) setIsThere(true);
  if (!isThere) return null;
  return (
    <Modal
      supportedOrientations={SIDES}
      {...props}
      accessibilityLabel={label}
      visible={isVisible}
      onDismiss={() => setIsThere(false)}
    />
  );
}
