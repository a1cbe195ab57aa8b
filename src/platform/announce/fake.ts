/*
 * Collects announcements in a list instead of speaking them; take returns the list and starts a
 * new one. Titles given to useSpokenTitle are not recorded.
 */
import type { UseAnnouncement, UseSpokenTitle } from './types';
import { useNews } from './useNews';

let spoken: string[] = [];

function speak(text: string) {
  spoken.push(text);
}

export const useAnnouncement: UseAnnouncement = (text) => {
  useNews(text, speak);
  return {};
};

export const useSpokenTitle: UseSpokenTitle = () => {};

export const fakeAnnouncements = {
  /** What was spoken since the last question. */
  take() {
    const texts = spoken;
    spoken = [];
    return texts;
  },
};
