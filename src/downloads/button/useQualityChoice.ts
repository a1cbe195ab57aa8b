import { useEffect, useState } from 'react';
import { storage } from '@/platform/storage';
import { DEFAULT_QUALITY } from './qualities';

const KEY = 'download_quality_preference';

/** The quality that the viewer has chosen here, before that the one which was to be remembered. */
export function useQualityChoice(isNeeded: boolean) {
  const [quality, setQuality] = useState(DEFAULT_QUALITY);
  const [isRemembered, setIsRemembered] = useState(false);

  useEffect(() => {
    // A season has a button for each episode, and few are ever pressed.
    if (!isNeeded) return;
    storage
      .getItem(KEY)
      .then((stored) => stored && setQuality(stored))
      .catch((error) => console.log('Failed to load download quality preference:', error));
  }, [isNeeded]);

  const remember = () => {
    if (!isRemembered) return;
    storage
      .setItem(KEY, quality)
      .catch((error) => console.log('Failed to save download quality preference:', error));
  };

  return { quality, setQuality, isRemembered, setIsRemembered, remember };
}
