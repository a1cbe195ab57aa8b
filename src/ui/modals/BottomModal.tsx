import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { createStyles } from '@/ui/theme/useTheme';
import { Backdrop } from './Backdrop';
import { ScreenModal } from './ScreenModal';
import { Sheet } from './Sheet';

interface BottomModalProps {
  isVisible: boolean;
  onClose: () => void;
  /** What a screen reader calls it. */
  label: string;
  sheetStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const looks = createStyles({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
});

/** A sheet over everything else, closed by the backdrop, the back key or a swipe. */
export function BottomModal({ isVisible, onClose, label, sheetStyle, children }: BottomModalProps) {
  return (
    <ScreenModal
      visible={isVisible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
      label={label}
    >
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.screen}>
        <Backdrop onClose={onClose} />
        <Sheet onClose={onClose} style={sheetStyle}>
          {children}
        </Sheet>
      </KeyboardRoom>
    </ScreenModal>
  );
}
