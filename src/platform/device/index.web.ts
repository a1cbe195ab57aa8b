import { appConfig } from '@/platform/appConfig';
import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import type { Device } from './types';

// A window can be narrower than the screen, and a phone on its side may still report an upright screen.
const shorterSide = Math.min(window.innerWidth, window.screen.width, window.screen.height);

async function readId() {
  const kept = await deviceStorage.getItem('id');
  if (kept) return kept;
  const id = uuid();
  await deviceStorage.setItem('id', id);
  return id;
}

let id: Promise<string> | undefined;

export const device: Device = {
  appVersion: appConfig.version,
  isTablet: shorterSide >= 600,
  locale: () => navigator.language?.replaceAll('-', '_'),
  uniqueId() {
    id ??= readId();
    return id;
  },
  installReferrer: async () => document.referrer,
};
