/*
 * Puts a sheet at the bottom of a transparent screen modal, with a backdrop behind it. The
 * system's close request, the backdrop and the sheet all end in the same `onClose`. None of them
 * hides the modal: it stays until the owner sets `isVisible` to false.
 */
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { createStyles } from '@/ui/theme/useTheme';
import { Backdrop } from './Backdrop';
import { ScreenModal } from './ScreenModal';
import { Sheet, type SheetProps } from './Sheet';

interface BottomModalProps extends Pick<SheetProps, 'onClose' | 'isStill' | 'children'> {
  isVisible: boolean;
  /** What a screen reader calls it. */
  label: string;
  /**
   * Renamed, as it styles the sheet and not the modal around it.
   */
  sheetStyle?: SheetProps['style'];
  testID?: string;
}

const looks = createStyles({
  screen: { flex: 1, justifyContent: 'flex-end', alignItems: 'center' },
});

/** A sheet over everything else, closed by the backdrop, the back key or a swipe. */
export function BottomModal({ isVisible, onClose, label, sheetStyle, testID, ...sheet }: BottomModalProps) {
  return (
    <ScreenModal
      visible={isVisible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
      label={label}
      testID={testID}
    >
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.screen}>
        <Backdrop onClose={onClose} />
        <Sheet onClose={onClose} style={sheetStyle} {...sheet} />
      </KeyboardRoom>
    </ScreenModal>
  );
}
