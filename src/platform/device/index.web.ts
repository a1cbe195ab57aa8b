import { useSyncExternalStore } from 'react';
import { appConfig } from '@/platform/appConfig';
import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import { hasRoom } from './hasRoom';
import type { Device, UseIsTablet } from './types';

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
  get isTablet() {
    return hasRoom.current();
  },
  locale: () => navigator.language?.replaceAll('-', '_'),
  uniqueId() {
    id ??= readId();
    return id;
  },
  installReferrer: async () => document.referrer,
};

export const useIsTablet: UseIsTablet = () => useSyncExternalStore(hasRoom.subscribe, hasRoom.current);
