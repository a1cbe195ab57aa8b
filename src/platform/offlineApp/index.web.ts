import { afterFirstPage } from '@/platform/afterFirstPage';
import type { KeepApp } from './types';

export const keepApp: KeepApp = async () => {
  await afterFirstPage();
  const { fillCache } = await import('./fillCache');
  // Whatever stands in the way, the next start tries again.
  await fillCache().catch(() => undefined);
};
