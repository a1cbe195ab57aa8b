/*
 * Reduces the flags of a download, or their absence, to the one state that is to be shown. The
 * flags can overlap, so the order of the checks decides.
 */
import type { DownloadAssetData } from '../actions';

export const DownloadState = {
  CAN_DOWNLOAD: 'canDownload',
  IN_PROGRESS: 'inProgress',
  DOWNLOADED: 'downloaded',
  PROCESSING: 'processing',
} as const;
export type DownloadState = (typeof DownloadState)[keyof typeof DownloadState];

type Item = Pick<DownloadAssetData, 'downloaded' | 'processing' | 'progress'>;

/** `isStarted`: the download is being prepared. */
export function getDownloadState(isStarted: boolean, item?: Item): DownloadState {
  const { downloaded, processing, progress } = item ?? {};
  // Processing wins even when progress is already set. A progress of 0 counts as none, so such an
  // item falls through to isStarted.
  if (processing) return DownloadState.PROCESSING;
  if (downloaded) return DownloadState.DOWNLOADED;
  if (progress) return DownloadState.IN_PROGRESS;
  return isStarted ? DownloadState.PROCESSING : DownloadState.CAN_DOWNLOAD;
}
