import { useEffect } from 'react';
import type { UseAnnouncement } from './types';

let spoken: string[] = [];

export const useAnnouncement: UseAnnouncement = (text) => {
  useEffect(() => {
    if (text) spoken.push(text);
  }, [text]);
  return {};
};

export const fakeAnnouncements = {
  /** What was spoken since the last question. */
  take() {
    const texts = spoken;
    spoken = [];
    return texts;
  },
};
