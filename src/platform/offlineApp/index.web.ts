import { afterFirstPage } from '@/platform/afterFirstPage';
import type { KeepApp } from './types';

export const keepApp: KeepApp = async () => {
  await afterFirstPage();
  try {
    const { fillCache } = await import('./fillCache');
    await fillCache();
  } catch {
    // Whatever stands in the way, the next start tries again.
  }
};
