import { retry } from '@/common/retry';
import { afterFirstPage } from '@/platform/afterFirstPage';
import { deviceStorage } from '@/platform/storage';
import { type Engine, loadEngine } from '@/platform/video/engine';
import { describeError } from '@/platform/video/engineErrors';
import { chooseTracks, type Track } from './chooseTracks';
import { type FilmFailure, type FilmKey, type FilmStore, nameOf, type WantedFilm } from './createDownloads';
import { addRecord, deleteRemains, findRecord, listRecords, removeFilm } from './filmRecords';
import { DownloadError } from './types';

interface Download {
  film: WantedFilm;
  progress: number;
  isLoading: boolean;
  stop: AbortController;
}

// A browser opens six connections to a server, and a film that is being watched needs some of them.
const DOWNLOADS_AT_ONCE = 2;
const CONNECTIONS = 2;

/** Goes on after half a minute without a connection; a slow one may take its time for each piece. */
const PATIENCE = { maxAttempts: 8, baseDelay: 1000, backoffFactor: 1.5, timeout: 0, stallTimeout: 20_000 };

/** Held by every page that downloads. */
const LOCK = 'downloads';
/** Set while something may be left of films that aren't here. */
const REMAINS = 'downloadRemains';

/** In the order in which they were asked for. */
const downloads = new Map<string, Download>();
let reportFailure: (key: FilmKey, failure: FilmFailure) => void;

export const browserFilms: FilmStore = {
  async list() {
    return (await listRecords()).map((record) => ({ ...record, isComplete: !!record.localURL }));
  },
  async getProgress(key) {
    const download = downloads.get(nameOf(key));
    if (download) return download.progress;
    return (await findRecord(key))?.localURL ? 1 : undefined;
  },
  async start(film) {
    // Else a browser that runs out of space may take the films away.
    navigator.storage?.persist();
    await this.remove(film);
    const { userId, assetId, videoJson } = film;
    await addRecord({ userId, assetId, videoJson, localURL: '' });
    downloads.set(nameOf(film), { film, progress: 0, isLoading: false, stop: new AbortController() });
    startNext();
  },
  async remove(key) {
    downloads.get(nameOf(key))?.stop.abort();
    downloads.delete(nameOf(key));
    deviceStorage.setItem(REMAINS, 'some');
    await removeFilm(key);
  },
  onFailure(listener) {
    reportFailure = listener;
  },
};

/** Pages that came over plain HTTP have no locks. */
const withLock = <Result>(
  name: string,
  options: LockOptions,
  run: (lock: Lock | null) => Promise<Result>,
): Promise<Result> => (navigator.locks ? navigator.locks.request(name, options, run) : run(null));

function startNext() {
  const all = [...downloads.values()];
  const next = all.find(({ isLoading }) => !isLoading);
  if (next && all.filter(({ isLoading }) => isLoading).length < DOWNLOADS_AT_ONCE) run(next);
}

async function run(download: Download): Promise<void> {
  const { film, stop } = download;
  download.isLoading = true;
  const failure = await withLock(LOCK, { mode: 'shared' }, () =>
    // Two pages don't load the same film at once.
    withLock(`${LOCK}/${nameOf(film)}`, {}, () => load(download)),
  );
  if (!stop.signal.aborted) {
    downloads.delete(nameOf(film));
    if (failure) reportFailure(film, failure);
  }
  startNext();
  await cleanUp();
}

async function load(download: Download): Promise<FilmFailure | undefined> {
  const { film, stop } = download;
  let engine: Engine | undefined;
  let storage: InstanceType<Engine['offline']['Storage']> | undefined;
  try {
    // By now another page may have removed it, or loaded it.
    const wanted = await retry(() => findRecord(film));
    if (!wanted) return { errorType: DownloadError.STOPPED };
    if (wanted.localURL) return;
    engine = await loadEngine();
    if (stop.signal.aborted) return;
    storage = new engine.offline.Storage();
    storage.configure(optionsFor(download));
    const operation = storage.store(film.url);
    stop.signal.addEventListener('abort', () => operation.abort());
    const { offlineUri } = await operation.promise;
    if (stop.signal.aborted || !offlineUri) return;
    if (!(await retry(() => findRecord(film)))) return { errorType: DownloadError.STOPPED };
    await retry(() => addRecord({ ...wanted, localURL: offlineUri }));
  } catch (error) {
    return toFailure(error, engine);
  } finally {
    // Other pieces may still be on their way when one has failed.
    await storage?.destroy();
  }
}

const optionsFor = (download: Download) => ({
  manifest: { retryParameters: PATIENCE },
  streaming: { retryParameters: PATIENCE },
  offline: {
    numberOfParallelDownloads: CONNECTIONS,
    trackSelectionCallback: async (tracks: Track[]) => chooseTracks(tracks, download.film.bitrate),
    // Browsers don't tell how much space there really is.
    downloadSizeCallback: async (_size: number) => true,
    progressCallback(_content: unknown, progress: number) {
      // The engine gets to 1 before it has kept the last piece.
      download.progress = Math.min(progress, 0.99);
    },
  },
});

function toFailure(error: unknown, engine?: Engine): FilmFailure {
  const { name, text } =
    engine && error instanceof engine.util.Error
      ? describeError(engine, error)
      : { name: (error as Error | undefined)?.name, text: String(error) };
  // A database that runs out of space gives no reason.
  if (!error || name === 'QuotaExceededError') return { errorType: DownloadError.LOW_MEMORY_ERROR };
  const errorType = navigator.onLine ? DownloadError.NETWORK_ERROR : DownloadError.LOST_INTERNET_CONNECTION;
  return { errorType, code: name, message: text };
}

/** Not while any page downloads: its pieces look like remains. */
async function cleanUp(): Promise<void> {
  await withLock(LOCK, { ifAvailable: true }, async (lock) => {
    if (!lock || !(await deviceStorage.getItem(REMAINS))) return;
    await deleteRemains();
    await deviceStorage.removeItem(REMAINS);
  });
}

afterFirstPage().then(cleanUp);
