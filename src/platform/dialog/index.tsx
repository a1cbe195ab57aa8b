// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { Alert } from 'react-native';
import type { Dialog } from './types';

export const dialog: Dialog = {
  show({ title, message, buttons = [{ text: 'OK' }], cancelable = true, onClose }) {
    const reporting = buttons.map((button) => ({
      ...button,
      onPress() {
        onClose?.();
        button.onPress?.();
      },
    }));
    Alert.alert(title, message, reporting, { cancelable, onDismiss: onClose, userInterfaceStyle: 'dark' });
  },
};

/** The system shows its dialogs by itself. */
export const DialogHost = () => null;
