import { nativeBuildVersion } from 'expo-application';
import { AppState, Platform } from 'react-native';
import InAppUpdates, { IAUInstallStatus, IAUUpdateKind } from 'sp-react-native-in-app-updates';
import { buildSettings } from '@/platform/buildSettings';
import type { AppUpdates } from './types';

const store = new InAppUpdates(false);

const kinds = { flexible: IAUUpdateKind.FLEXIBLE, immediate: IAUUpdateKind.IMMEDIATE };

/** Android fetches an update that leaves the app in use, but installs it on demand only, and then restarts the app. */
function installWhenLeft(mayRestart: () => boolean) {
  store.addStatusUpdateListener(({ status }) => {
    if (status !== IAUInstallStatus.DOWNLOADED) return;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'background' || !mayRestart()) return;
      subscription.remove();
      store.installUpdate();
    });
  });
}

/** Apple's store tells only of what it sells in the country named, or else in the United States. */
const country = () => buildSettings.IOS_APP_STORE_URL.match(/\/([a-z]{2})\/app\//i)?.[1];

export const appUpdates: AppUpdates = {
  async check() {
    // Google's store counts builds, Apple's names versions.
    const current = Platform.OS === 'android' ? { curVersion: nativeBuildVersion ?? '' } : {};
    const { shouldUpdate, other } = await store.checkNeedsUpdate({ ...current, country: country() });
    return {
      shouldUpdate,
      isFlexibleAllowed: 'isFlexibleUpdateAllowed' in other ? other.isFlexibleUpdateAllowed : undefined,
    };
  },
  async offer({ title, message, upgradeText, cancelText, kind, mayRestart }) {
    if (kind === 'flexible') installWhenLeft(mayRestart);
    await store.startUpdate(
      kind
        ? { updateType: kinds[kind] }
        : {
            title,
            message,
            buttonUpgradeText: upgradeText,
            buttonCancelText: cancelText,
            country: country(),
          },
    );
  },
};
