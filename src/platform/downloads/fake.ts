import {
  createDownloads,
  type FilmFailure,
  type FilmKey,
  type FilmStore,
  type WantedFilm,
} from './createDownloads';
import { emitDownloadEvent } from './downloadEvents';
import { DownloadError } from './types';

export { createDownloadEmitter } from './downloadEvents';
export * from './types';

interface Film extends WantedFilm {
  /** 0 to 1; absent when the download has ended without the film. */
  progress?: number;
}

let films: Film[] = [];
let isFull = false;
let isDistracted = false;
let reportFailure: (key: FilmKey, failure: FilmFailure) => void = () => {};

const isSame = (a: FilmKey) => (b: FilmKey) => a.userId === b.userId && a.assetId === b.assetId;
const find = (key: FilmKey) => films.find(isSame(key));
const discard = (key: FilmKey) => {
  films = films.filter((film) => !isSame(key)(film));
};

function answer() {
  if (!isDistracted) return;
  isDistracted = false;
  throw new Error('The device gives no answer');
}

const filmStore: FilmStore = {
  async list() {
    answer();
    return films.map((film) => ({
      ...film,
      isComplete: film.progress === 1,
      localURL: `offline:${film.userId}/${film.assetId}`,
    }));
  },
  async getProgress(key) {
    answer();
    return find(key)?.progress;
  },
  async start(film) {
    discard(film);
    const download = { ...film, progress: 0 };
    films.push(download);
    if (isFull) fail(download, { errorType: DownloadError.LOW_MEMORY_ERROR });
  },
  async remove(key) {
    answer();
    discard(key);
  },
  onFailure(listener) {
    reportFailure = listener;
  },
};

function fail(film: Film, failure: FilmFailure) {
  film.progress = undefined;
  reportFailure(film, failure);
}

const isRunning = ({ progress }: Film) => progress !== undefined && progress < 1;

/** The device's films, and what happens to their downloads. Nothing moves by itself. */
export const fakeDownloads = {
  /** An empty device. */
  reset() {
    films = [];
    isFull = false;
    isDistracted = false;
  },
  /** What the device keeps, of all users. */
  films: () =>
    films.map(({ userId, assetId, url, progress = 0 }) => ({
      userId,
      assetId,
      url,
      progress: progress * 100,
    })),
  /** So many per cent of the running download are there; 100 completes it. */
  progress(assetId: string, perCent: number) {
    for (const film of films) if (film.assetId === assetId && isRunning(film)) film.progress = perCent / 100;
  },
  /** The running download ends without its film. */
  fail(assetId: string, failure: Partial<FilmFailure> = {}) {
    const film = films.find((each) => each.assetId === assetId && isRunning(each));
    if (film) fail(film, { errorType: DownloadError.NETWORK_ERROR, ...failure });
  },
  /** The device fails to give its next answer. */
  distract() {
    isDistracted = true;
  },
  /** The system, or another tab, deletes a film. */
  lose(assetId: string) {
    films = films.filter((film) => film.assetId !== assetId);
  },
  /** No download has room any more, until the next reset. */
  fillDisk() {
    isFull = true;
    for (const film of films.filter(isRunning)) fail(film, { errorType: DownloadError.LOW_MEMORY_ERROR });
  },
  loseConnection() {
    for (const film of films.filter(isRunning)) {
      fail(film, { errorType: DownloadError.LOST_INTERNET_CONNECTION });
    }
  },
  /** The app is closed and opened again; the system goes on with its downloads. */
  restart() {
    const { videoDownloadModule, findDownloadedFilm } = createDownloads(filmStore);
    Object.assign(downloads.videoDownloadModule, videoDownloadModule);
    downloads.findDownloadedFilm = findDownloadedFilm;
  },
  /** An event as it comes from a phone. */
  emit: emitDownloadEvent,
};

const downloads = createDownloads(filmStore);
export const { videoDownloadModule } = downloads;
export const findDownloadedFilm = (assetId: string) => downloads.findDownloadedFilm(assetId);
