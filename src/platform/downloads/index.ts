import { requireNativeModule } from 'expo-modules-core';
import { createDownloads, type FilmKey } from './createDownloads';
import { DownloadError } from './types';

export { createDownloadEmitter } from './downloadEvents';
export * from './types';

interface Failure {
  id: string;
  isDiskFull: boolean;
  /** By the viewer, outside the app; only an iPhone says so. */
  isStopped?: boolean;
  /** The system has dropped the download for reasons of its own; only an iPhone says so. */
  isWorthRetry?: boolean;
  code?: string;
  message?: string;
}

/** In modules/offline-films. `data` is kept with the film. */
interface OfflineFilms {
  list(): Promise<{ id: string; data: string; isComplete: boolean; address: string }[]>;
  getProgress(id: string): Promise<number | null>;
  start(id: string, url: string, bitrate: number, title: string, data: string): Promise<void>;
  remove(id: string): Promise<void>;
  addListener(event: 'failure', listener: (failure: Failure) => void): void;
}

const films = requireNativeModule<OfflineFilms>('OfflineFilms');

const toId = ({ userId, assetId }: FilmKey): string => JSON.stringify([userId, assetId]);

function toKey(id: string): FilmKey {
  const [userId, assetId] = JSON.parse(id);
  return { userId, assetId };
}

function toErrorType({ isDiskFull, isStopped, isWorthRetry }: Failure): DownloadError {
  if (isDiskFull) return DownloadError.LOW_MEMORY_ERROR;
  if (isStopped) return DownloadError.STOPPED;
  return isWorthRetry ? DownloadError.IOS_RETRY_DOWNLOAD : DownloadError.NETWORK_ERROR;
}

// Without a connection both systems wait for the next one.
export const { videoDownloadModule, findDownloadedFilm } = createDownloads({
  async list() {
    const kept = await films.list();
    return kept.map(({ id, data, isComplete, address }) => ({
      ...toKey(id),
      videoJson: data,
      isComplete,
      localURL: address,
    }));
  },
  getProgress: async (key) => (await films.getProgress(toId(key))) ?? undefined,
  start: (film) => films.start(toId(film), film.url, film.bitrate, film.title, film.videoJson),
  remove: (key) => films.remove(toId(key)),
  onFailure: (listener) =>
    films.addListener('failure', (failure) =>
      listener(toKey(failure.id), { ...failure, errorType: toErrorType(failure) }),
    ),
});
