// A .tsx like the browser's side, because Metro prefers any index.ts to an index.web.tsx.
import { Alert } from 'react-native';
import { appState } from '@/platform/appState';
import type { Dialog } from './types';

/** Android loses a dialog that comes while the app is out of sight, and never says that it was closed. */
function whenSeen(show: () => void) {
  if (appState.current() !== 'background') {
    show();
    return;
  }
  const unsubscribe = appState.subscribe((status) => {
    if (status === 'background') return;
    unsubscribe();
    show();
  });
}

export const dialog: Dialog = {
  show({ title, message, buttons = [{ text: 'OK' }], cancelable = true, onClose }) {
    const reporting = buttons.map((button) => ({
      ...button,
      onPress() {
        onClose?.();
        button.onPress?.();
      },
    }));
    whenSeen(() =>
      Alert.alert(title, message, reporting, { cancelable, onDismiss: onClose, userInterfaceStyle: 'dark' }),
    );
  },
};

/** The system shows its dialogs by itself. */
export const DialogHost = () => null;
