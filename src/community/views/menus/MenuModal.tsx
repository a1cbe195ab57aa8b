import type { ReactNode } from 'react';
import type { ColorValue, ModalProps, StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { Backdrop } from '@/ui/modals/Backdrop';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import { STYLES, themeColors } from '../../client/theme';
import { useIsOpen } from './FadeOut';

interface MenuModalProps extends Pick<ModalProps, 'animationType'> {
  /** What a screen reader calls it. */
  label: string;
  onClose(): void;
  backdropColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Lies over everything; the back key and a press beside its content ask to close it. What reaches the bottom keeps
 * clear of the system's own edge there.
 */
export function MenuModal({
  label,
  onClose,
  backdropColor = STYLES.$BACKGROUND_COLORS.DARK_TRANSPARENT,
  animationType = 'fade',
  style,
  children,
}: MenuModalProps) {
  const { top } = useSafeAreaInsets();
  return (
    <ScreenModal
      visible={useIsOpen()}
      transparent
      statusBarTranslucent
      animationType={animationType}
      onRequestClose={onClose}
      label={label}
    >
      <KeyboardRoom
        behavior={keyboardService.modalKeyboardBehavior}
        style={[{ flex: 1, paddingTop: top }, style]}
      >
        <Backdrop onClose={onClose} color={backdropColor} />
        {children}
      </KeyboardRoom>
    </ScreenModal>
  );
}

/** Of a card: an edge keeps it apart from a page of the same colour. */
export const cardLook = () =>
  ({
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#80808055',
    backgroundColor: themeColors().background,
    boxShadow: STYLES.$SHADOWS.MEDIUM,
  }) as const;
