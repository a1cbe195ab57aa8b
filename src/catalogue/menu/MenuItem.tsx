/*
 * One link of the menu is drawn here, for the home page's strip or the menu's modal, and its press
 * is carried out. An address goes to the platform's opener, otherwise a page id goes to the
 * navigator through `useOpenPage`; a link with neither opens nothing. The `id` of the current
 * route tells whether the link is that of the page on show, which sets its colour, its underline
 * in the strip and its state for screen readers.
 */
import { useRoute } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { captureError, Severity } from '@/core/errors/captureError';
import type { MenuLink } from '@/core/settings/records';
import { resetAppFilters } from '@/core/store/appActions';
import { useIsTablet } from '@/platform/device';
import { links } from '@/platform/links';
import { TouchArea } from '@/platform/touchArea';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useOpenPage } from './useOpenPage';

interface MenuItemProps {
  menuItem: MenuLink;
  /** Compact in the menu's modal. */
  variant?: 'horizontal' | 'compact';
  onMenuModalClose?: () => void;
}

/** As far as the next link and the pictures below. */
const HIT_SLOP = { top: 6, bottom: 6, left: 10, right: 10 };

/**
 * The horizontal form has its border at all times, only transparent, so that underlining the
 * active link changes a colour and doesn't move the text.
 */
const styles = (theme: AppTheme | undefined, isTablet: boolean) => {
  const marginBottom = isTablet ? 18 : 0;
  return createStyles({
    horizontal: {
      paddingVertical: 5,
      marginHorizontal: isTablet ? 20 : 10,
      marginBottom,
      borderBottomWidth: 1,
      borderBottomColor: 'transparent',
    },
    horizontalText: { fontSize: 16, lineHeight: 22, color: theme?.colors.white90 },
    underlined: { borderBottomColor: theme?.colors.base },
    compact: { paddingVertical: 20, paddingHorizontal: 24, marginBottom },
    compactText: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: theme?.colors.white80 },
    activeText: { color: theme?.colors.white100 },
  });
};

export function MenuItem({ menuItem, variant = 'horizontal', onMenuModalClose }: MenuItemProps) {
  const looks = useThemedStyles(styles, useIsTablet());
  const dispatch = useDispatch();
  const openPage = useOpenPage();
  const { id } = (useRoute().params ?? {}) as { id?: string };
  const { title, uuid, url } = menuItem;
  // Without the check of `uuid`, a link that has only an address would count as active on a route
  // without an id, since both values are undefined.
  const isActive = !!uuid && uuid === id;
  const isCompact = variant === 'compact';

  const open = () => {
    // The address wins where a link has both. Opening is asynchronous, so a failure is caught here
    // and reported as a warning; it doesn't stop the steps below.
    if (url) {
      links.open(url).catch((error) => captureError(error, 'MenuItem/openLink', Severity.Warning));
    } else if (uuid) {
      openPage(uuid);
    }
    // Runs for an address too, and doesn't wait for it to open.
    if (isCompact) {
      dispatch(resetAppFilters());
      onMenuModalClose?.();
    }
  };

  return (
    <TouchArea
      testID="Menu__Item"
      accessibilityRole="link"
      hitSlop={HIT_SLOP}
      aria-current={isActive ? 'page' : undefined}
      onPress={open}
      style={({ pressed }) => [
        looks[variant],
        !isCompact && isActive && looks.underlined,
        pressed && { opacity: 0.5 },
      ]}
    >
      <StyledText style={[looks[`${variant}Text`], isActive && looks.activeText]}>{title}</StyledText>
    </TouchArea>
  );
}
