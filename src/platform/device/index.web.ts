/*
 * Describes the browser as a device. Whether it counts as a tablet follows the window through
 * `hasRoom`: `isTablet` reads it once, while `useIsTablet` subscribes and draws again when it
 * changes.
 */
import { useSyncExternalStore } from 'react';
import { appConfig } from '@/platform/appConfig';
import { installation } from '@/platform/installation';
import { hasRoom } from './hasRoom';
import type { Device, UseIsTablet } from './types';

export const device: Device = {
  appVersion: appConfig.version,
  get isTablet() {
    return hasRoom.current();
  },
  // Browsers write `pl-PL`, which becomes `pl_PL` here.
  locale: () => navigator.language?.replaceAll('-', '_'),
  uniqueId: installation.id,
  installReferrer: async () => document.referrer,
};

export const useIsTablet: UseIsTablet = () => useSyncExternalStore(hasRoom.subscribe, hasRoom.current);
