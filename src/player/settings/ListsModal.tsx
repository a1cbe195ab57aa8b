import type { ReactNode } from 'react';
import type { ModalProps } from 'react-native';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { useNotchPadding } from './useNotchPadding';

interface ListsModalProps {
  onClose: () => void;
  supportedOrientations: ModalProps['supportedOrientations'];
  children: ReactNode;
}

const columns = { flexDirection: 'row', flexWrap: 'wrap', marginTop: 20 } as const;

/** Lists side by side, or one below the other where there is no room. */
export function ListsModal({ onClose, supportedOrientations, children }: ListsModalProps) {
  const notchPadding = useNotchPadding();
  return (
    <Modal
      visible
      transparent
      center={false}
      fullScreen
      enablePressOffline
      supportedOrientations={supportedOrientations}
      onClose={onClose}
    >
      <ScrollViewRef contentContainerStyle={[columns, notchPadding]}>{children}</ScrollViewRef>
    </Modal>
  );
}
