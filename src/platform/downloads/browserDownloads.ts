/*
 * Runs the shared download logic on the films kept by the browser.
 */
import { browserFilms } from './browserFilms';
import { createDownloads } from './createDownloads';

export const { videoDownloadModule, findDownloadedFilm } = createDownloads(browserFilms);
