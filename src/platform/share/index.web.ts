/*
 * Opens the browser's share sheet, or copies the link where there is none or it fails.
 */
import type { Share } from './types';

export const share: Share = async ({ message, url, title }) => {
  if (navigator.share) {
    try {
      await navigator.share({ title, text: message, url });
      return 'shared';
    } catch (error) {
      // Closing the sheet is an answer too; any other failure falls through to the clipboard.
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    }
  }
  await navigator.clipboard.writeText(url);
  return 'copied';
};
