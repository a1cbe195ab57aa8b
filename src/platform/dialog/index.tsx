// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { Alert } from 'react-native';
import { whenSeen } from '@/platform/appState/whenSeen';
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
    // Android would lose it, and never say that it was closed.
    whenSeen(() =>
      Alert.alert(title, message, reporting, { cancelable, onDismiss: onClose, userInterfaceStyle: 'dark' }),
    );
  },
};

/** The system shows its dialogs by itself. */
export const DialogHost = () => null;
