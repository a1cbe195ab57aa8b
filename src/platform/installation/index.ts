import { uuid } from '@/platform/random';
import { deviceStorage } from '@/platform/storage';
import type { Installation } from './types';

const KEY = 'installationId';

export const installation: Installation = {
  async id() {
    const held = await deviceStorage.getItem(KEY);
    if (held) return held;
    const id = uuid();
    await deviceStorage.setItem(KEY, id);
    return id;
  },
};
