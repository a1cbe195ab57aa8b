import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChromecastControllerPresenceContext } from '@/core/presence/castPresence';
import { os } from '@/platform/os';

const TAB_BAR_HEIGHT = 49;
const PAGE_EXTRA = 32;

/** What the tab bar of a system leaves out of the safe area. */
export const paddingBottomNavigationTabs = () => (os() === 'ios' ? 4 : 0);

export function useGetPaddingForHiddenRemoteController() {
  const { bottom } = useSafeAreaInsets();
  return Math.max(0, bottom - paddingBottomNavigationTabs()) + TAB_BAR_HEIGHT;
}

export function useGetPageExtraPaddingWhenChromecastActive() {
  const { isActive } = useContext(ChromecastControllerPresenceContext);
  const controllerPadding = useGetPaddingForHiddenRemoteController();
  return isActive ? controllerPadding + PAGE_EXTRA : 0;
}
