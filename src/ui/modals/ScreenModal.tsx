import { useIsFocused } from '@react-navigation/native';
import { Modal, type ModalProps } from 'react-native';

/** Lies above every screen, but makes way for the page that a link in it opens, and is there again after it. */
export function ScreenModal({ visible = true, ...props }: ModalProps) {
  const isVisible = useIsFocused() && visible;
  return (
    <Modal
      {...props}
      visible={isVisible}
      // While it fades in a browser, the second half of a double tap reaches neither its buttons nor what lies beneath.
      pointerEvents={isVisible ? 'auto' : 'box-only'}
    />
  );
}
