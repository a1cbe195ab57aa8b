import { device } from '@/platform/device';

export function splitLanguage(locale?: string) {
  return locale?.split('_')[0]?.toLowerCase();
}

export function getUserLanguage() {
  return splitLanguage(device.locale()) || undefined;
}

/** The device's language when the app started. */
export const USER_PREFERRED_LANGUAGE = getUserLanguage();
