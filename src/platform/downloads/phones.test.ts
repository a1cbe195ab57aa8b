/*
 * Drives the phones' downloads through a mocked native module. Calls are followed down to the
 * arguments that the native side gets, and native failures up to the event that the app hears.
 */
import { requireNativeModule } from 'expo-modules-core';
import { createDownloadEmitter, findDownloadedFilm, videoDownloadModule } from './index';

// Jest lifts this above the imports, so the mocked functions have to be made inside it. Other
// native modules stay the actual ones.
jest.mock('expo-modules-core', () => {
  const actual = jest.requireActual('expo-modules-core');
  const names = ['list', 'getProgress', 'start', 'remove', 'addListener'];
  const films = Object.fromEntries(names.map((name) => [name, jest.fn()]));
  const find = (name: string) => (name === 'OfflineFilms' ? films : actual.requireNativeModule(name));
  return { ...actual, requireNativeModule: find };
});
const films = requireNativeModule('OfflineFilms');

test('the phones’ own module keeps films for a user and tells why one fails', async () => {
  // The failure listener is registered while `./index` is imported, so the first recorded call
  // already holds it.
  const [, fail] = films.addListener.mock.calls[0];
  const errors = jest.fn();
  createDownloadEmitter().addListener('downloadError', errors);
  const video = {
    id: 'harbour',
    url: 'https://films.test/harbour.m3u8',
    bitrate: 1_200_000,
    assetName: 'Harbour',
  };
  const data = JSON.stringify(video);
  const id = JSON.stringify(['anna', 'harbour']);
  // Fails the first round only, where `downloadFile` must resolve all the same: nothing catches a
  // rejection there.
  films.start.mockRejectedValueOnce(new Error('The manifest didn’t arrive'));

  for (const [reason, errorType] of [
    [{ isWorthRetry: true }, 'appleBugPleaseRetry'],
    [{ isStopped: true }, 'stopped'],
    [{}, 'networkError'],
  ] as const) {
    // Null says that no such download is known, so each round reaches `start` again.
    films.getProgress.mockResolvedValue(null);
    await videoDownloadModule.downloadFile(data, 'anna');
    expect(films.start).toHaveBeenLastCalledWith(id, video.url, video.bitrate, 'Harbour', data);

    films.getProgress.mockResolvedValue(0.429);
    // Cut off, not rounded: 0.429 is 42.9 per cent and gives 42.
    expect(await videoDownloadModule.getDownloadProgress(video.url, 'harbour')).toBe(42);
    fail({ id, isDiskFull: false, ...reason });
    expect(errors).toHaveBeenLastCalledWith(expect.objectContaining({ errorType }));
  }

  films.list.mockResolvedValue([{ id, data, isComplete: true, address: 'file:///films/harbour.movpkg' }]);
  expect(await findDownloadedFilm('harbour')).toBe('file:///films/harbour.movpkg');
});
