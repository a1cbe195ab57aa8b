import { useDebounce } from '@/common/useDebounce';
import type { UseAnnouncement, UseSpokenTitle } from './types';
import { useNews } from './useNews';

/** Milliseconds that browsers need to notice to whom the region belongs. */
const DELAY = 100;
/** Milliseconds; long enough to be read out, and nobody finds it afterwards. */
const LIFETIME = 5000;
/** Milliseconds: a title changes several times while its page loads. */
const LOADING = 500;

let region: ShadowRoot | undefined;

/**
 * Screen readers only notice what is added to an element that was there before: public/index.html has it. The lines
 * repeat what the page shows, so they stand apart from it: whoever looks a text up finds it once.
 */
function addLine(text: string) {
  region ??= document.getElementById('status')?.attachShadow({ mode: 'closed' });
  const line = document.createElement('p');
  line.textContent = text;
  region?.append(line);
  setTimeout(() => line.remove(), LIFETIME);
}

/** Safari hides from screen readers whatever doesn't belong to the modal in front, which alone has a role. */
function moveToModal() {
  for (const modal of document.querySelectorAll('[aria-modal]')) {
    if (modal.getAttribute('role') === 'dialog') modal.setAttribute('aria-owns', 'status');
    else modal.removeAttribute('aria-owns');
  }
}

function speak(text: string) {
  moveToModal();
  const timer = setTimeout(addLine, DELAY, text);
  return () => clearTimeout(timer);
}

export const useAnnouncement: UseAnnouncement = (text) => {
  useNews(text, speak);
  return {};
};

export const useSpokenTitle: UseSpokenTitle = (title) => useNews(useDebounce(title, LOADING), speak);
