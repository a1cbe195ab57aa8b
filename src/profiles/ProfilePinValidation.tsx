/*
 * Shows a modal that asks for the PIN of a profile and gives those who forgot it another way to go
 * on. The right PIN ends in onPinCorrect, the other way in onForgotPinConfirmationSuccess, so the
 * parent can treat them differently. Neither closes the modal here; the parent does that through
 * isOpen.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import type { Profile } from '@/core/user/records';
import { selectIsOrvaneSSOProvider } from '@/core/user/selectors';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Modal } from '@/ui/modals/Modal';
import { ProfileConfirmationBottomSheet } from './confirmation/ProfileConfirmationBottomSheet';
import { ProfilePinForm } from './ProfilePinForm';

/**
 * What the content needs; isOpen and onClose stay with the modal around it.
 */
interface PinEntryProps {
  profile: Profile;
  onPinCorrect: () => void;
  onForgotPinConfirmationSuccess: () => void;
}

interface ProfilePinValidationProps extends PinEntryProps {
  isOpen: boolean;
  onClose: () => void;
}

const room = { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' } as const;

export const ProfilePinValidation = ({ isOpen, onClose, ...entry }: ProfilePinValidationProps) => (
  <Modal
    label={entry.profile.name}
    visible={isOpen}
    onClose={onClose}
    enablePressOffline
    testID="PROFILE_PIN_VALIDATION_MODAL"
  >
    <PinEntry {...entry} />
  </Modal>
);

function PinEntry({ profile, onPinCorrect, onForgotPinConfirmationSuccess }: PinEntryProps) {
  const { t } = useTranslation();
  const isSsoUser = useSelector(selectIsOrvaneSSOProvider);
  const [isConfirming, setIsConfirming] = useState(false);

  // For an SSO user the link leads on at once, while the others must first confirm in the sheet.
  // Closing the sheet without confirming brings them back to the PIN form, which stays in place
  // beneath.
  return (
    <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={room}>
      <ProfilePinForm profile={profile} onPinCorrect={onPinCorrect} />
      <LinkButton
        hitSlop={12}
        onPress={() => (isSsoUser ? onForgotPinConfirmationSuccess() : setIsConfirming(true))}
        testID="FORGOT_PIN_BUTTON"
      >
        {t('login.forgotPin')}
      </LinkButton>
      <ProfileConfirmationBottomSheet
        isVisible={isConfirming}
        onClose={() => setIsConfirming(false)}
        onConfirmationSuccess={onForgotPinConfirmationSuccess}
      />
    </KeyboardRoom>
  );
}
