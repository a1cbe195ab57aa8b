import type { ReactNode } from 'react';
import type { ModalProps } from 'react-native';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';

interface ListsModalProps {
  onClose: () => void;
  supportedOrientations: ModalProps['supportedOrientations'];
  children: ReactNode;
}

const columns = { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 20 } as const;

/** Lists side by side, or one below the other where there is no room. */
export const ListsModal = ({ onClose, supportedOrientations, children }: ListsModalProps) => (
  <Modal
    visible
    transparent
    center={false}
    fullScreen
    enablePressOffline
    supportedOrientations={supportedOrientations}
    onClose={onClose}
  >
    <ScrollViewRef contentContainerStyle={columns}>{children}</ScrollViewRef>
  </Modal>
);
