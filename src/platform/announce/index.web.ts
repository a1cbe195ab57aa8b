import { useEffect } from 'react';
import type { UseAnnouncement } from './types';

/** Milliseconds; long enough to be read out, and nobody finds it afterwards. */
const LIFETIME = 5000;

/** Screen readers only notice what is added to an element that was there before: public/index.html has it. */
export const useAnnouncement: UseAnnouncement = (text) => {
  useEffect(() => {
    if (!text) return;
    const line = document.createElement('p');
    line.textContent = text;
    document.getElementById('status')?.append(line);
    setTimeout(() => line.remove(), LIFETIME);
  }, [text]);
  return {};
};
