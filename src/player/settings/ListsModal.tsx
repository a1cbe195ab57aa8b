/*
 * Gives the player's list modals a common frame: full screen, scrollable, clear of the notch,
 * closed by a press outside. The caller supplies the lists and the way to close.
 */
import type { ReactNode } from 'react';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal, type ModalProps } from '@/ui/modals/Modal';
import { useNotchPadding } from './useNotchPadding';

interface ListsModalProps extends Pick<ModalProps, 'label' | 'supportedOrientations'> {
  onClose: () => void;
  children: ReactNode;
}

const columns = { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20 } as const;

/** Lists side by side, or one below the other where there is no room. */
export function ListsModal({ onClose, children, ...modal }: ListsModalProps) {
  const notchPadding = useNotchPadding();
  // The caller's props are spread first, so the fixed ones after them win.
  return (
    <Modal {...modal} visible transparent center={false} fullScreen enablePressOffline onClose={onClose}>
      <ScrollViewRef contentContainerStyle={[columns, notchPadding]}>{children}</ScrollViewRef>
    </Modal>
  );
}
