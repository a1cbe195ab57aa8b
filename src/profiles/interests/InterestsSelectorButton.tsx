/*
 * Joins a trigger drawn by the caller to a modal with the interests selector. The trigger's
 * onPress opens the modal; cancelling and saving both end in close, which hides it and then tells
 * the caller.
 */
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { selectIsInterestsEnabled } from '@/core/settings/selectors';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { Modal } from '@/ui/modals/Modal';
import { InterestsSelector } from './InterestsSelector';

interface InterestsSelectorButtonProps {
  renderInterestsTrigger: (trigger: { onPress: () => void }) => ReactNode;
  openByDefault?: boolean;
  onClose?: () => void;
}

export function InterestsSelectorButton({
  renderInterestsTrigger,
  openByDefault = false,
  onClose,
}: InterestsSelectorButtonProps) {
  const { t } = useTranslation();
  const isInterestsEnabled = useSelector(selectIsInterestsEnabled);
  // openByDefault counts at the first render only; changing it later neither opens nor closes the
  // modal.
  const [isOpen, setIsOpen] = useState(openByDefault);
  // Has to stay below the hooks, which must run in the same order at each render.
  if (!isInterestsEnabled) return null;
  const close = () => {
    setIsOpen(false);
    onClose?.();
  };

  return (
    <>
      {renderInterestsTrigger({ onPress: () => setIsOpen(true) })}
      <Modal label={t('interest.modalTitle')} visible={isOpen} showCross={false} center={false} removePadding>
        <LinearGradientWrapper>
          <InterestsSelector onCancel={close} onSave={close} />
        </LinearGradientWrapper>
      </Modal>
    </>
  );
}
