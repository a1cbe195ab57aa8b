/*
 * A screen modal with its content in a `ModalView` and, if wanted, a cross to close it. The cross
 * is either an icon in the upper right corner or a round button on a darkened strip at the bottom.
 * Both crosses and the system's close request call `onClose`, and the owner then hides the modal.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DEFAULT_ICON_BUTTON_HIT_SLOP } from '@/common/constants';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { ModalView } from './ModalView';
import { ScreenModal, type ScreenModalProps } from './ScreenModal';

export interface ModalProps extends Omit<ScreenModalProps, 'onRequestClose'> {
  center?: boolean;
  children?: ReactNode;
  /**
   * Without it no cross is drawn, whatever `showCross` says.
   */
  onClose?: () => void;
  showCross?: boolean;
  removePadding?: boolean;
  /**
   * For the corner cross only; the bottom one is black on white.
   */
  iconColor?: string;
  /**
   * Gives the content the size of the window, which follows a rotation.
   */
  fullScreen?: boolean;
  /**
   * Reaches the corner cross only; the bottom one can be pressed offline in any case.
   */
  enablePressOffline?: boolean;
  closeVariant?: 'cornerCross' | 'bottomCross';
  bottomCrossTestId?: string;
}

const STRIP_HEIGHT = 160;

/**
 * The corner cross is rendered before the content and needs its `zIndex` to stay above it. The
 * strip comes after the content and lies on top without one.
 */
const looks = {
  corner: { position: 'absolute', zIndex: 1 },
  strip: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: STRIP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  roundButton: { width: 52, height: 52, borderRadius: 26, borderWidth: 0, backgroundColor: 'white' },
} as const;

/**
 * `animationType` and `statusBarTranslucent` stand before the spread props and can be replaced by
 * the caller, while `onRequestClose` comes after them and is tied to `onClose`. The strip is
 * `box-none`, so presses beside its button reach the content below.
 */
export function Modal({
  center,
  children,
  onClose,
  showCross = true,
  removePadding,
  iconColor = '#e5ffff',
  fullScreen,
  enablePressOffline,
  closeVariant = 'cornerCross',
  bottomCrossTestId = 'Modal__CloseButton',
  ...props
}: ModalProps) {
  const { t } = useTranslation();
  // Added to the corner's margin of 12, which keeps the cross clear of notches: an inset of 40
  // puts it at 52.
  const { top, right } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  // One value for both questions, whether there is a cross and which, so at most one is drawn.
  const cross = showCross && onClose ? closeVariant : undefined;

  return (
    <ScreenModal animationType="fade" statusBarTranslucent {...props} onRequestClose={onClose}>
      {cross === 'cornerCross' && (
        <IconButton
          testID="Modal__CloseButton"
          icon={<Icon name="Close" color={iconColor} />}
          accessibilityLabel={t('common.close')}
          onPress={onClose}
          enablePressOffline={enablePressOffline}
          hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
          outerContainerStyles={[looks.corner, { top: top + 12, right: right + 12 }]}
        />
      )}
      <ModalView center={center} removePadding={removePadding} style={fullScreen && { width, height }}>
        {children}
      </ModalView>
      {cross === 'bottomCross' && (
        <LinearGradient colors={['transparent', 'black']} pointerEvents="box-none" style={looks.strip}>
          <IconButton
            icon={<Icon name="Close" color="black" />}
            accessibilityLabel={t('common.close')}
            onPress={onClose}
            enablePressOffline
            customStyles={looks.roundButton}
            testID={bottomCrossTestId}
          />
        </LinearGradient>
      )}
    </ScreenModal>
  );
}
