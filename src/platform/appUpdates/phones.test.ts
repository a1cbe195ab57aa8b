/*
 * Takes `check` and `offer` through the iPhone's way, with the installed version fixed at 1.0.0
 * and the store's lookup, alert and link opening replaced by mocks.
 */
import { Alert, Linking } from 'react-native';
import { fakeBuildSettings } from '@/platform/buildSettings/fake';
import { appUpdates } from './index';

jest.mock('react-native-device-info', () => ({ getVersion: () => '1.0.0', getBundleId: () => 'tv.example' }));

const offer = { title: '', message: '', upgradeText: 'Upgrade', cancelText: '', mayRestart: () => true };

afterEach(() => jest.restoreAllMocks());

it.each([
  ['https://apps.apple.com/pl/app/lanterna/id1', 'PL', true],
  ['https://apps.apple.com/pl/app/id1', 'PL', true],
  ['https://apps.apple.com/app/id1', 'US', true],
  ['https://apps.apple.com/app/id1', 'PL', false],
])('an iPhone that knows the page %s is offered what is sold in %s: %s', async (page, soldIn, isOffered) => {
  fakeBuildSettings.set({ IOS_APP_STORE_URL: page });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    // An address without a country asks the American store. That is why the third row, sold in US,
    // finds the film's app and the last, sold in PL, gets an empty list.
    const country = new URL(String(address)).searchParams.get('country') ?? 'us';
    const isSold = country.toUpperCase() === soldIn;
    return Response.json({ results: isSold ? [{ version: '2.0.0', trackViewUrl: `${page}?uo=4` }] : [] });
  });
  expect(await appUpdates.check()).toMatchObject({ shouldUpdate: isOffered });
  if (!isOffered) return;
  const ask = jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    // Presses the upgrade button as soon as the alert is shown, since only that leads to
    // `openURL`.
    buttons?.find(({ text }) => text === offer.upgradeText)?.onPress?.();
  });
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await appUpdates.offer(offer);
  expect(ask).toHaveBeenCalledTimes(1);
  // The lookup answered with "?uo=4" at the end, which must be gone from the address that is
  // opened.
  expect(open).toHaveBeenCalledWith(page);
});
