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
  /** 0 to 1. */
  progress: number;
}

let films: Film[] = [];
let isFull = false;
let reportFailure: (key: FilmKey, failure: FilmFailure) => void = () => {};

const isSame = (a: FilmKey) => (b: FilmKey) => a.userId === b.userId && a.assetId === b.assetId;
const find = (key: FilmKey) => films.find(isSame(key));
const discard = (key: FilmKey) => {
  films = films.filter((film) => !isSame(key)(film));
};

const filmStore: FilmStore = {
  list: async () =>
    films.map((film) => ({
      ...film,
      isComplete: film.progress === 1,
      localURL: `offline:${film.userId}/${film.assetId}`,
    })),
  getProgress: async (key) => find(key)?.progress,
  async start(film) {
    discard(film);
    films.push({ ...film, progress: 0 });
    if (isFull) fail(film, { errorType: DownloadError.LOW_MEMORY_ERROR });
  },
  async remove(key) {
    discard(key);
  },
  onFailure(listener) {
    reportFailure = listener;
  },
};

function fail(film: Film | WantedFilm, failure: FilmFailure) {
  discard(film);
  reportFailure(film, failure);
}

const isRunning = ({ progress }: Film) => progress < 1;

/** The device's films, and what happens to their downloads. Nothing moves by itself. */
export const fakeDownloads = {
  /** An empty device. */
  reset() {
    films = [];
    isFull = false;
  },
  /** What the device keeps, of all users. */
  films: () =>
    films.map(({ userId, assetId, url, progress }) => ({ userId, assetId, url, progress: progress * 100 })),
  /** So many per cent of the running download are there; 100 completes it. */
  progress(assetId: string, perCent: number) {
    for (const film of films) if (film.assetId === assetId && isRunning(film)) film.progress = perCent / 100;
  },
  /** The running download ends without its film. */
  fail(assetId: string, failure: Partial<FilmFailure> = {}) {
    const film = films.find((each) => each.assetId === assetId && isRunning(each));
    if (film) fail(film, { errorType: DownloadError.NETWORK_ERROR, ...failure });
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
  /** The app is closed and opened again: unfinished downloads are gone. */
  restart() {
    films = films.filter((film) => !isRunning(film));
  },
  /** An event as it comes from a phone. */
  emit: emitDownloadEvent,
};

export const { videoDownloadModule, findDownloadedFilm } = createDownloads(filmStore);
