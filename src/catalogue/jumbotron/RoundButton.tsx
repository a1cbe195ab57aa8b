/*
 * Draws an IconButton from an icon name; variant, customStyles and icon follow the spread, so they
 * win over the caller's.
 */
import { IconButton, type IconButtonProps } from '@/ui/buttons/IconButton';
import { Icon, type IconName } from '@/ui/icons/Icon';

const look = { backgroundColor: 'rgba(255,255,255,0.1)', borderWidth: 0 };

export const RoundButton = ({ icon, ...button }: Omit<IconButtonProps, 'icon'> & { icon: IconName }) => (
  <IconButton {...button} variant="bordered" customStyles={look} icon={<Icon name={icon} width={22} />} />
);
