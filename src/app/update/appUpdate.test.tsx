/*
 * Opens the whole app with fakes for the store, the remote config and the device, and checks which
 * kind of update it brings up. A required update blocks the app with a dialog, while an optional
 * one is left to the store's own offer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigate } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { fakeAppUpdates } from '@/platform/appUpdates/fake';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { fakeDevice } from '@/platform/device/fake';
import { fakeLinks } from '@/platform/links/fake';
import { fakeRemoteConfig } from '@/platform/remoteConfig/fake';
import { openApp, pass } from '../renderApp';

// The fakes outlive a test, so each one begins with no answer left over, an empty config and
// version 1.9.0.
beforeEach(() => {
  jest.useFakeTimers();
  fakeAppUpdates.reset();
  fakeRemoteConfig.publish({});
  fakeDevice.set({ appVersion: '1.9.0' });
});

test('an app that is too old can only be updated', async () => {
  // Newer than 1.9.0 by number, though as plain text it would sort before it.
  fakeRemoteConfig.publish({ MIN_APP_VERSION: '1.10.0' });
  // The store has an update to offer as well, so the empty list below shows that the dialog takes
  // its place.
  fakeAppUpdates.answer = { shouldUpdate: true };
  fakeBuildSettings.set({ ANDROID_APP_STORE_URL: 'market://details?id=tv.example' });
  await openApp();
  expect(screen.getByText('An update to Lanterna is required to continue.')).toBeTruthy();
  expect(fakeAppUpdates.offers).toEqual([]);

  fireEvent.press(screen.getByRole('button', { name: 'Update' }));
  await pass();
  expect(fakeLinks.opened).toEqual(['market://details?id=tv.example']);
  // Opening the store doesn't release the app: the dialog is still there on return.
  expect(screen.getByRole('button', { name: 'Update' })).toBeTruthy();
});

// In the last row the store doesn't say which kind is allowed. The offer is made all the same,
// with its kind left undefined.
test.each([
  { isFlexibleAllowed: true, kind: 'flexible' },
  { isFlexibleAllowed: false, kind: 'immediate' },
  { isFlexibleAllowed: undefined, kind: undefined },
] as const)('the store offers a newer app once: $kind', async ({ isFlexibleAllowed, kind }) => {
  fakeAppUpdates.answer = { shouldUpdate: true, isFlexibleAllowed };
  await openApp();
  expect(fakeAppUpdates.offers).toEqual([
    {
      title: 'Update available',
      message: 'A new version of the Lanterna app is available. Would you like to update?',
      upgradeText: 'Upgrade',
      cancelText: 'Not now',
      kind,
      mayRestart: expect.any(Function),
    },
  ]);
});

test('an update restarts the app only from where nothing is lost', async () => {
  fakeAppUpdates.answer = { shouldUpdate: true, isFlexibleAllowed: true };
  await openApp();
  // The same function is asked twice, since it has to judge by the screen open at that moment and
  // not by the one at the time of the offer.
  const mayRestart = fakeAppUpdates.offers[0]?.mayRestart;
  expect(mayRestart?.()).toBe(true);
  await act(async () => navigate(RootNavigationScreenNames.auth));
  expect(mayRestart?.()).toBe(false);
});

test('a store that can’t be asked is reported, and nobody notices', async () => {
  // An error as the answer stands for a store that can't be reached.
  fakeAppUpdates.answer = new Error('No store here');
  await openApp();
  expect(screen.queryByRole('button', { name: 'Update' })).toBeNull();
  // Looks for this name among the reports, as others may have been made too.
  expect(fakeCrashReports.reports.map(({ name }) => name)).toContain('in-app-updated/error/Error');
});
