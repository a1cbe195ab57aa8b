import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Modal, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/ui/inputs/keyboardService';
import { createStyles } from '@/ui/theme/useTheme';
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
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
});

/** A sheet over everything else, closed by the backdrop, the back key or a swipe. */
export function BottomModal({ isVisible, onClose, label, sheetStyle, children }: BottomModalProps) {
  const { t } = useTranslation();
  return (
    <Modal
      visible={isVisible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
      accessibilityLabel={label}
    >
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.screen}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          tabIndex={-1}
          onPress={onClose}
          style={looks.backdrop}
        />
        <Sheet onClose={onClose} style={sheetStyle}>
          {children}
        </Sheet>
      </KeyboardRoom>
    </Modal>
  );
}
