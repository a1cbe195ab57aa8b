/*
 * A pressable layer that fills its parent and calls `onClose`. It doesn't hide anything itself, so
 * the owner has to act on the call.
 */
import { useTranslation } from 'react-i18next';
import { type ColorValue, Pressable } from 'react-native';

const look = {
  position: 'absolute',
  top: 0,
  right: 0,
  bottom: 0,
  left: 0,
  backgroundColor: 'rgba(0, 0, 0, 0.7)',
} as const;

interface BackdropProps {
  onClose: () => void;
  /**
   * Replaces the dark default and nothing else of the look; undefined keeps it.
   */
  color?: ColorValue;
}

/** Darkens what a modal lies over; a press on it closes the modal. */
export function Backdrop({ onClose, color }: BackdropProps) {
  // The layer shows no text, so its translated label is what a screen reader has to go by.
  const { t } = useTranslation();
  return (
    <Pressable
      testID="Modal__Backdrop"
      accessibilityRole="button"
      accessibilityLabel={t('common.close')}
      tabIndex={-1}
      onPress={onClose}
      style={[look, color !== undefined && { backgroundColor: color }]}
    />
  );
}
