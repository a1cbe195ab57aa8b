/*
 * Chooses the form of the menu: the compact one receives the links and the remaining options, the
 * horizontal one the links alone.
 */
import type { MenuLink } from '@/core/settings/records';
import { CompactMenu } from './CompactMenu';
import { HorizontalMenu } from './HorizontalMenu';

interface MenuProps {
  menu: MenuLink[];
  compact?: boolean;
  /** The next two concern the compact form only. */
  showFilters?: boolean;
  showBackButton?: boolean;
}

export const Menu = ({ compact, menu, ...options }: MenuProps) =>
  compact ? <CompactMenu menu={menu} {...options} /> : <HorizontalMenu menu={menu} />;
