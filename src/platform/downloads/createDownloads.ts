import { retry } from '@/common/retry';
import { deviceStorage } from '@/platform/storage';
import { emitDownloadEvent } from './downloadEvents';
import {
  DOWNLOAD_NOT_EXISTS,
  DownloadError,
  type OfflineMetricsEvent,
  OfflineMetricsEventType,
  type VideoDownloadModule,
} from './types';

/** Each user has copies of their own. */
export interface FilmKey {
  userId: string;
  assetId: string;
}

export interface WantedFilm extends FilmKey {
  url: string;
  /** Bit/s that the film may need. */
  bitrate: number;
  title: string;
  videoJson: string;
}

export interface KeptFilm extends FilmKey {
  videoJson: string;
  isComplete: boolean;
  /** What the player opens. */
  localURL: string;
}

export interface FilmFailure {
  errorType: DownloadError;
  code?: string;
  message?: string;
}

/** Loads films and keeps them, on each platform in its own way. */
export interface FilmStore {
  /** Also names films whose download has ended without them, until they are removed or started again. */
  list(): Promise<KeptFilm[]>;
  /** 0 to 1, and 1 only when all of it is here; nothing when it isn't here nor on its way. */
  getProgress(key: FilmKey): Promise<number | undefined>;
  /** Resolves when the download has begun or waits for its turn. It takes the place of what is held of the film. */
  start(film: WantedFilm): Promise<void>;
  /** Also ends a running download. The film is gone from the list at once, whatever takes longer. */
  remove(key: FilmKey): Promise<void>;
  /** Called when a download has ended without its film. */
  onFailure(listener: (key: FilmKey, failure: FilmFailure) => void): void;
}

interface Started {
  title: string;
  /** The app has the film in its list, and takes it out when it hears of a failure. */
  isListed: boolean;
  failure?: FilmFailure;
}

export const nameOf = ({ userId, assetId }: FilmKey) => `${userId}/${assetId}`;

/** Set once the app has heard that the download has ended: it reports the end whenever it sees a download's id. */
const endOf = (key: FilmKey) => `downloadEnd/${nameOf(key)}`;

function measure(type: OfflineMetricsEventType, assetId: string, details: Partial<OfflineMetricsEvent> = {}) {
  emitDownloadEvent('OfflineMetricsEvent', { event_type: type, asset_id: assetId, ...details });
}

export function createDownloads(store: FilmStore) {
  let userId = '';
  /** The film that an address was named with last. */
  const assetIds = new Map<string, string>();
  const started = new Map<string, Started>();
  /** Films that the device is to delete, for which it may need several tries. */
  const leaving = new Set<string>();

  const getProgress = (key: FilmKey) => retry(() => store.getProgress(key));

  function setUser(id: string) {
    if (id !== userId) assetIds.clear();
    userId = id;
  }

  /** Gives the film, which from now on is wanted here. */
  function want(videoJson: string, id: string): FilmKey {
    setUser(id);
    const { id: assetId, url } = JSON.parse(videoJson);
    assetIds.set(url, assetId);
    const key = { userId, assetId };
    leaving.delete(nameOf(key));
    return key;
  }

  async function start(key: FilmKey, videoJson: string) {
    const { assetId } = key;
    const { url, bitrate, assetName: title } = JSON.parse(videoJson);
    started.set(nameOf(key), { title, isListed: false });
    await deviceStorage.removeItem(endOf(key));
    measure(OfflineMetricsEventType.TRANSACTION_START, assetId, { transaction_name: 'download' });
    measure(OfflineMetricsEventType.CHILD_OPERATION_START, assetId, { operation_name: 'download.load' });
    // Phones ask for the film's manifest first.
    await retry(() => store.start({ ...key, url, bitrate, title, videoJson }));
  }

  async function remove(key: FilmKey) {
    started.delete(nameOf(key));
    leaving.add(nameOf(key));
    const removeIfUnwanted = async () => {
      if (leaving.has(nameOf(key))) await store.remove(key);
    };
    await retry(removeIfUnwanted).finally(() => leaving.delete(nameOf(key)));
  }

  async function removeByAddress(url: string) {
    const assetId = assetIds.get(url);
    if (assetId) await remove({ userId, assetId });
  }

  async function list(isComplete: boolean): Promise<KeptFilm[]> {
    const films = await retry(() => store.list());
    return films.filter(
      (film) => film.userId === userId && film.isComplete === isComplete && !leaving.has(nameOf(film)),
    );
  }

  /** A film is no worse for a disk that has no room for this note. */
  const noteEnd = (key: FilmKey) => deviceStorage.setItem(endOf(key), 'known').catch(() => undefined);

  async function toEntry(film: KeptFilm): Promise<string> {
    const video = JSON.parse(film.videoJson);
    assetIds.set(video.url, film.assetId);
    if (!film.isComplete) await takeUp(film, video.assetName);
    else if (await retry(() => deviceStorage.getItem(endOf(film)))) delete video.downloadId;
    else await noteEnd(film);
    return JSON.stringify({ ...video, localURL: film.localURL });
  }

  /** The system may have gone on with it while the app was closed, or have dropped it. */
  async function takeUp(film: KeptFilm, title: string) {
    const isRunning = (await getProgress(film)) !== undefined;
    const failure = isRunning ? undefined : { errorType: DownloadError.IOS_RETRY_DOWNLOAD };
    const download = started.get(nameOf(film)) ?? { title, failure };
    started.set(nameOf(film), { ...download, isListed: false });
  }

  function tellFailure(key: FilmKey, title: string, { errorType, code, message }: FilmFailure) {
    started.delete(nameOf(key));
    const film = { assetId: key.assetId, assetName: title };
    const isAboutFilm = errorType !== DownloadError.LOST_INTERNET_CONNECTION;
    emitDownloadEvent('downloadError', { errorType, code, message, ...(isAboutFilm && film) });
  }

  store.onFailure((key, failure) => {
    const download = started.get(nameOf(key));
    if (!download) return;
    measure(OfflineMetricsEventType.TRANSACTION_FAILED, key.assetId, {
      error_domain: failure.errorType,
      error_code: failure.code,
      error_description: failure.message,
    });
    if (download.isListed && key.userId === userId) tellFailure(key, download.title, failure);
    else download.failure = failure;
  });

  const videoDownloadModule: VideoDownloadModule = {
    async getDownloadedList(id) {
      setUser(id);
      return Promise.all((await list(true)).map(toEntry));
    },
    async getDownloadingList() {
      return Promise.all((await list(false)).map(toEntry));
    },
    async downloadFile(videoJson, id) {
      const key = want(videoJson, id);
      if ((await getProgress(key)) === undefined) await start(key, videoJson);
    },
    async retryFileDownload(videoJson, id) {
      await start(want(videoJson, id), videoJson);
    },
    async getDownloadProgress(_url, assetId) {
      const key = { userId, assetId };
      const download = started.get(nameOf(key));
      if (download) download.isListed = true;
      if (download?.failure) tellFailure(key, download.title, download.failure);
      const progress = await getProgress(key);
      if (progress === undefined) throw new Error(DOWNLOAD_NOT_EXISTS);
      if (progress < 1) return Math.floor(progress * 100);
      if (started.delete(nameOf(key))) measure(OfflineMetricsEventType.TRANSACTION_END, assetId);
      await noteEnd(key);
      return 100;
    },
    forceStopDownloading: removeByAddress,
    deleteFile: removeByAddress,
    async deleteFilesOf(id) {
      const films = await retry(() => store.list());
      await Promise.all(films.filter((film) => film.userId === id).map(remove));
    },
  };

  /** The address under which the player finds a film that is wholly here. */
  async function findDownloadedFilm(assetId: string): Promise<string | undefined> {
    return (await list(true)).find((film) => film.assetId === assetId)?.localURL;
  }

  return { videoDownloadModule, findDownloadedFilm };
}
