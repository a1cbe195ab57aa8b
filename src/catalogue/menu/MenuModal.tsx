import { useTranslation } from 'react-i18next';
import { modalList } from '@/catalogue/pickers/modalList';
import type { MenuLink } from '@/core/settings/records';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Modal } from '@/ui/modals/Modal';
import { MenuItem } from './MenuItem';

interface MenuModalProps {
  isOpen: boolean;
  onClose: () => void;
  menu: MenuLink[];
}

export const MenuModal = ({ isOpen, onClose, menu }: MenuModalProps) => (
  <Modal
    label={useTranslation().t('common.goTo')}
    transparent
    removePadding
    visible={isOpen}
    onClose={onClose}
    closeVariant="bottomCross"
  >
    <ScrollViewRef style={modalList.list} contentContainerStyle={modalList.content}>
      {menu.map((link) => (
        <MenuItem key={link.title} menuItem={link} variant="compact" onMenuModalClose={onClose} />
      ))}
    </ScrollViewRef>
  </Modal>
);
