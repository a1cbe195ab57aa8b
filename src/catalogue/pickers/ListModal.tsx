import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal, type ModalProps } from '@/ui/modals/Modal';

interface ListModalProps extends Pick<ModalProps, 'label' | 'onClose' | 'children'> {
  isOpen: boolean;
}

const looks = {
  list: { alignSelf: 'stretch' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 64,
    paddingBottom: 140,
  },
} as const;

/** A list in the middle of the screen that scrolls clear of the modal's close button. */
export const ListModal = ({ isOpen, children, ...modal }: ListModalProps) => (
  <Modal {...modal} transparent removePadding visible={isOpen} closeVariant="bottomCross">
    <ScrollViewRef style={looks.list} contentContainerStyle={looks.content}>
      {children}
    </ScrollViewRef>
  </Modal>
);
