/*
 * Lists the links in their compact form inside a `ListModal`, and hands the modal's own `onClose`
 * to each, so that choosing a link closes the list as well.
 */
import { useTranslation } from 'react-i18next';
import { ListModal } from '@/catalogue/pickers/ListModal';
import type { MenuLink } from '@/core/settings/records';
import { MenuItem } from './MenuItem';

interface MenuModalProps {
  isOpen: boolean;
  onClose: () => void;
  menu: MenuLink[];
}

export const MenuModal = ({ isOpen, onClose, menu }: MenuModalProps) => (
  <ListModal label={useTranslation().t('common.goTo')} isOpen={isOpen} onClose={onClose}>
    {menu.map((link) => (
      <MenuItem key={link.title} menuItem={link} variant="compact" onMenuModalClose={onClose} />
    ))}
  </ListModal>
);
