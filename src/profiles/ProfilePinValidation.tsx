import type { Profile } from '@/core/user/records';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/ui/inputs/keyboardService';
import { Modal } from '@/ui/modals/Modal';
import { ProfilePinForm } from './ProfilePinForm';

interface ProfilePinValidationProps {
  isOpen: boolean;
  onClose: () => void;
  profile: Profile;
  onPinCorrect: () => void;
}

const room = { flex: 1, alignItems: 'center', justifyContent: 'center', width: '100%' } as const;

export const ProfilePinValidation = ({
  isOpen,
  onClose,
  profile,
  onPinCorrect,
}: ProfilePinValidationProps) => (
  <Modal visible={isOpen} onClose={onClose} enablePressOffline testID="PROFILE_PIN_VALIDATION_MODAL">
    <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={room}>
      <ProfilePinForm profile={profile} onPinCorrect={onPinCorrect} />
    </KeyboardRoom>
  </Modal>
);
