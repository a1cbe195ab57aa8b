/*
 * Drives the download module as the app would, on a fake device whose progress and failures are
 * made by hand. What comes of it is read from the lists, the progress and the error events. The
 * module remembers the user and the state of downloads between calls, so the order of calls within
 * a test matters.
 */
import {
  createDownloadEmitter,
  type DownloadErrorEvent,
  fakeDownloads,
  findDownloadedFilm,
  videoDownloadModule,
} from './fake';

/**
 * Taken out once, these stay with the first set of downloads, even if `restart` puts new functions
 * into the module.
 */
const { getDownloadedList, downloadFile, retryFileDownload, getDownloadProgress, deleteFile } =
  videoDownloadModule;

const film = (id: string, url = `https://films.test/${id}.mpd`, downloadId = `download of ${id}`) =>
  JSON.stringify({ id, url, bitrate: 1_200_000, assetName: `The ${id}`, downloadId, asset: '{}' });
const urlOf = (json: string): string => JSON.parse(json).url;

/** What the app sees of a finished download. */
const readList = async (userId: string) =>
  (await getDownloadedList(userId)).map((entry) => JSON.parse(entry));

const errors: DownloadErrorEvent[] = [];
createDownloadEmitter().addListener('downloadError', (error) => errors.push(error));

beforeEach(async () => {
  fakeDownloads.reset();
  errors.length = 0;
  // Makes anna the user, whom `getDownloadProgress` and `deleteFile` don't ask for.
  await getDownloadedList('anna');
});

it('rounds down until all of a film is here, and lists it then', async () => {
  await downloadFile(film('harbour'), 'anna');
  fakeDownloads.progress('harbour', 99.9);
  expect(await getDownloadProgress('', 'harbour')).toBe(99);
  expect(await readList('anna')).toEqual([]);

  fakeDownloads.progress('harbour', 100);
  expect(await getDownloadProgress('', 'harbour')).toBe(100);
  expect(await readList('anna')).toEqual([expect.objectContaining({ id: 'harbour', asset: '{}' })]);
});

it('names the end of a download once, read as progress or found in the list', async () => {
  await downloadFile(film('harbour'), 'anna');
  await downloadFile(film('island'), 'anna');
  fakeDownloads.progress('harbour', 100);
  fakeDownloads.progress('island', 100);
  await getDownloadProgress('', 'harbour');

  const idsOf = async () => (await readList('anna')).map(({ downloadId }) => downloadId);
  // The end of harbour was told as progress 100, so its id is left out. The list itself is the
  // first to tell of island, and notes it for the next reading.
  expect(await idsOf()).toEqual([undefined, 'download of island']);
  expect(await idsOf()).toEqual([undefined, undefined]);
  await retryFileDownload(film('harbour'), 'anna');
  fakeDownloads.progress('harbour', 100);
  // Starting again clears the note and puts harbour behind island on the device.
  expect(await idsOf()).toEqual([undefined, 'download of harbour']);
});

it('removes a film by any address that it had, and another user’s copy never', async () => {
  for (const user of ['marek', 'anna']) {
    await downloadFile(film('harbour'), user);
    fakeDownloads.progress('harbour', 100);
  }
  // Nothing is loaded again, as anna's copy is whole, but the new address now leads to it too.
  await downloadFile(film('harbour', 'https://films.test/later'), 'anna');
  expect(await getDownloadProgress('', 'harbour')).toBe(100);

  await deleteFile('https://films.test/later');
  await expect(getDownloadProgress('', 'harbour')).rejects.toThrow(/^Download not exists$/);
  expect(await findDownloadedFilm('harbour')).toBeUndefined();
  expect(await readList('marek')).toHaveLength(1);
  // Reading marek's list has made him the user, so this finds his copy.
  expect(await findDownloadedFilm('harbour')).toBeTruthy();
});

it('reports a failure by an event only when the app has the film to take it back', async () => {
  await downloadFile(film('harbour'), 'anna');
  fakeDownloads.fail('harbour', { message: 'The server is gone' });
  // The app hasn't asked for progress yet, so the failure is held back; the next call reports it
  // and then throws.
  expect(errors).toEqual([]);
  await expect(getDownloadProgress('', 'harbour')).rejects.toThrow(/^Download not exists$/);
  expect(errors).toEqual([expect.objectContaining({ assetId: 'harbour', message: 'The server is gone' })]);

  errors.length = 0;
  await downloadFile(film('harbour'), 'anna');
  // This marks the film as listed, so the full disk is reported at once.
  await getDownloadProgress('', 'harbour');
  fakeDownloads.fillDisk();
  expect(errors).toEqual([
    expect.objectContaining({ errorType: 'memoryError', assetId: 'harbour', assetName: 'The harbour' }),
  ]);
  await expect(getDownloadProgress('', 'harbour')).rejects.toThrow(/^Download not exists$/);
});

it('says nothing more of a film that was stopped, nor of one whose viewer has left, until they return', async () => {
  await downloadFile(film('harbour'), 'anna');
  await downloadFile(film('island'), 'anna');
  await getDownloadProgress('', 'island');
  await videoDownloadModule.forceStopDownloading(urlOf(film('harbour')));
  expect(fakeDownloads.films()).toHaveLength(1);

  // Island is listed, but its failure now belongs to somebody who isn't the user, and is kept.
  await getDownloadedList('marek');
  fakeDownloads.fail('island');
  expect(errors).toEqual([]);

  await getDownloadedList('anna');
  // A failed film still counts as downloading. Listing it keeps the failure already noted, which
  // the next question about progress reports.
  expect(await videoDownloadModule.getDownloadingList()).toHaveLength(1);
  await expect(getDownloadProgress('', 'island')).rejects.toThrow();
  expect(errors).toEqual([expect.objectContaining({ errorType: 'networkError', assetId: 'island' })]);
});
