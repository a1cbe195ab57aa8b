/*
 * Opens the app's page in the platform's store; a failure is reported, not thrown.
 */
import { captureError, Severity } from '@/core/errors/captureError';
import { buildSettings } from '@/platform/buildSettings';
import { links } from '@/platform/links';
import { os } from '@/platform/os';

export async function openAppInStore() {
  const isIos = os() === 'ios';
  const address = isIos ? buildSettings.IOS_APP_STORE_URL : buildSettings.ANDROID_APP_STORE_URL;
  try {
    // Without a configured address nothing opens, and nothing is reported.
    if (address) await links.open(address);
  } catch (error) {
    captureError(error, `${isIos ? 'iOS' : 'android'}ConfigService/openStoreURL`, Severity.Error);
  }
}
