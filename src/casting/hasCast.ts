import { storage } from '@/platform/storage';

const KEY = 'hasCast';

/** Whether the account has used a television from this device; nobody else has to wait for one. */
export const hasCast = async () => (await storage.getItem(KEY)) !== null;
export const noteCasting = () => storage.setItem(KEY, 'true').catch(() => {});
