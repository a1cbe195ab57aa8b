/*
 * Works out the room that a page leaves free at its bottom while the cast controller is shown.
 */
import { useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChromecastControllerPresenceContext } from '@/core/presence/castPresence';
import { playbackService } from '@/platform/video/playbackService';

const TAB_BAR_HEIGHT = 49;
const PAGE_EXTRA = 32;

/**
 * Adds only what the inset has beyond the service's own padding: 34 below and a padding of 4 give
 * 30 + 49 = 79.
 */
export function useGetPaddingForHiddenRemoteController() {
  const { bottom } = useSafeAreaInsets();
  return Math.max(0, bottom - playbackService().paddingBottomNavigationTabs) + TAB_BAR_HEIGHT;
}

export function useGetPageExtraPaddingWhenChromecastActive() {
  const { isActive } = useContext(ChromecastControllerPresenceContext);
  const controllerPadding = useGetPaddingForHiddenRemoteController();
  return isActive ? controllerPadding + PAGE_EXTRA : 0;
}
