import { nativeBuildVersion } from 'expo-application';
import { AppState, Platform } from 'react-native';
import InAppUpdates, { IAUInstallStatus, IAUUpdateKind } from 'sp-react-native-in-app-updates';
import type { AppUpdates } from './types';

const store = new InAppUpdates(false);

const kinds = { flexible: IAUUpdateKind.FLEXIBLE, immediate: IAUUpdateKind.IMMEDIATE };

/** Android fetches an update that leaves the app in use, but installs it on demand only, and then restarts the app. */
function installWhenLeft() {
  store.addStatusUpdateListener(({ status }) => {
    if (status !== IAUInstallStatus.DOWNLOADED) return;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'background') return;
      subscription.remove();
      store.installUpdate();
    });
  });
}

export const appUpdates: AppUpdates = {
  async check() {
    // Google's store counts builds, Apple's names versions.
    const current = Platform.OS === 'android' ? { curVersion: nativeBuildVersion ?? '' } : undefined;
    const { shouldUpdate, other } = await store.checkNeedsUpdate(current);
    return {
      shouldUpdate,
      isFlexibleAllowed: 'isFlexibleUpdateAllowed' in other ? other.isFlexibleUpdateAllowed : undefined,
    };
  },
  async offer({ title, message, upgradeText, cancelText, kind }) {
    if (kind === 'flexible') installWhenLeft();
    await store.startUpdate(
      kind
        ? { updateType: kinds[kind] }
        : { title, message, buttonUpgradeText: upgradeText, buttonCancelText: cancelText },
    );
  },
};
