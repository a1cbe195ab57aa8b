import { useIsFocused } from '@react-navigation/native';
import { Modal, type ModalProps } from 'react-native';

/** Lies above every screen, but makes way for the page that a link in it opens, and is there again after it. */
export const ScreenModal = ({ visible = true, ...props }: ModalProps) => (
  <Modal {...props} visible={useIsFocused() && visible} />
);
