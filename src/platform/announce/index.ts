import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { os } from '@/platform/os';
import type { UseAnnouncement } from './types';

/** Android watches the view, iPhones want to be told. */
export const useAnnouncement: UseAnnouncement = (text) => {
  useEffect(() => {
    // In turn, or the name of a screen that has just opened would be cut off.
    if (text && os() === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return { accessibilityLiveRegion: 'polite' };
};
