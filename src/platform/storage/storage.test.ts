/** @jest-environment jsdom */
import AsyncStorage from '@react-native-async-storage/async-storage';
import * as phone from './index';
import * as browser from './index.web';

// Puts the library's own mock in place of the native module, which Jest can't run.
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Both implementations have to pass the same tests, since callers rely on one contract.
describe.each([
  ['phone', phone],
  ['browser', browser],
])('on a %s', (_, { storage, deviceStorage }) => {
  it('runs operations in the order in which they were issued', async () => {
    // Nothing is awaited here, so the storage itself has to keep the order. The first read falls
    // between clear and the second write and gives null; the later one gives "new".
    storage.setItem('theme', 'old');
    storage.clear();
    const afterClear = storage.getItem('theme');
    storage.setItem('theme', 'new');
    storage.removeMany(['language']);

    expect(await afterClear).toBeNull();
    expect(await storage.getItem('theme')).toBe('new');
  });

  it('finds what lies under similar keys', async () => {
    await deviceStorage.setItem('place.1', 'here');
    await deviceStorage.setItem('place.2', 'there');
    await deviceStorage.setItem('id', 'device-1');
    // It begins alike but lies in the other storage, so it must not be found below.
    await storage.setItem('place.3', 'elsewhere');

    // Sorted, because the order of the values isn't part of the contract.
    expect((await deviceStorage.getItems('place.')).sort()).toEqual(['here', 'there']);
  });

  it('spares what belongs to the device when it is cleared', async () => {
    await deviceStorage.setItem('id', 'device-1');
    await storage.setItem('id', 'account-1');

    await storage.clear();

    expect(await storage.getItem('id')).toBeNull();
    expect(await deviceStorage.getItem('id')).toBe('device-1');
  });
});

it('goes on after an operation that failed', async () => {
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));

  // Both are issued before either is awaited, so the second already stands in the queue when the
  // first fails.
  const failing = phone.storage.setItem('theme', 'dark');
  const following = phone.storage.setItem('theme', 'light');

  await expect(failing).rejects.toThrow('The disk is full');
  await following;
  expect(await phone.storage.getItem('theme')).toBe('light');
});

it('keeps what is written for this visit in a browser without a storage of its own', async () => {
  // A null storage sends findItems to its empty object without an exception.
  const own = jest.spyOn(window, 'localStorage', 'get').mockReturnValue(null as never);
  // The module looks for its items once, while it loads. The copy imported above already has the
  // real storage, so a fresh one has to load after the spy is in place.
  await jest.isolateModulesAsync(async () => {
    const { storage } = await import('./index.web');
    await storage.setItem('theme', 'dark');
    expect(await storage.getItem('theme')).toBe('dark');
  });
  own.mockRestore();
});
