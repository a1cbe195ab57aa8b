import { AccessibilityInfo } from 'react-native';
import { os } from '@/platform/os';
import type { UseAnnouncement, UseSpokenTitle } from './types';
import { useNews } from './useNews';

/** Android watches the view, iPhones want to be told. */
function speak(text: string) {
  // In turn, or the name of a screen that has just opened would be cut off.
  if (os() === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

export const useAnnouncement: UseAnnouncement = (text) => {
  useNews(text, speak);
  return { accessibilityLiveRegion: 'polite' };
};

/** Phones read out by themselves what has opened. */
export const useSpokenTitle: UseSpokenTitle = () => {};
