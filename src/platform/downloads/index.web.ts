/*
 * Passes each call on to the browser downloads, importing their code only when a call needs it.
 * Both lists and the removal of a user's films first ask whether the database exists; without it
 * the lists are empty, the removal does nothing, and no code is fetched. The other calls import at
 * once.
 */
import { DATABASE, hasDatabase } from './database';
import type { VideoDownloadModule } from './types';

export { createDownloadEmitter } from './downloadEvents';
export * from './types';

/** Nothing that the first page of a viewer without downloads would load. */
const load = () => import('./browserDownloads');

/**
 * Asked anew at each call: the database can come into being while the page is open, so an answer
 * that was kept could hide the first download.
 */
const hasDownloaded = () => hasDatabase(DATABASE);

export const videoDownloadModule: VideoDownloadModule = {
  getDownloadedList: async (userId) =>
    (await hasDownloaded()) ? (await load()).videoDownloadModule.getDownloadedList(userId) : [],
  getDownloadingList: async () =>
    (await hasDownloaded()) ? (await load()).videoDownloadModule.getDownloadingList() : [],
  downloadFile: async (json, userId) => (await load()).videoDownloadModule.downloadFile(json, userId),
  retryFileDownload: async (json, userId) =>
    (await load()).videoDownloadModule.retryFileDownload(json, userId),
  getDownloadProgress: async (url, assetId) =>
    (await load()).videoDownloadModule.getDownloadProgress(url, assetId),
  forceStopDownloading: async (url) => (await load()).videoDownloadModule.forceStopDownloading(url),
  deleteFile: async (url) => (await load()).videoDownloadModule.deleteFile(url),
  async deleteFilesOf(userId) {
    if (await hasDownloaded()) await (await load()).videoDownloadModule.deleteFilesOf(userId);
  },
};

export const findDownloadedFilm = async (assetId: string) => (await load()).findDownloadedFilm(assetId);
