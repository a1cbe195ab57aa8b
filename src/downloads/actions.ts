import type { Asset } from '@/common/asset';
import { createAsyncAction } from '@/core/store/asyncAction';
import { createAction } from '@/core/store/createAction';

/** A film or an episode that is kept on this device, or on its way there. */
export interface DownloadAssetData {
  /** The asset's id. */
  id: string;
  /** Of the stream that was downloaded. */
  url: string;
  /** Bit/s of the chosen quality. */
  bitrate: number;
  resourceUuid?: string;
  asset: Asset;
  assetName: string;
  /** For the analytics; absent once the end of the download has been told. */
  downloadId?: string;
  /** An episode's show with its seasons, which hold no episodes here. */
  root?: Asset;
  /** The thumbnail as a data URL. */
  image?: string;
  /** All of it is on this device. */
  downloaded: boolean;
  /** Nothing of it has arrived yet. */
  processing: boolean;
  /** Per cent. */
  progress: number;
  /** The place among those that wait, from 1; 0 for a finished one. */
  queue: number;
}

export interface WantedDownload {
  asset: Asset;
  /** The show of an episode. */
  root?: Asset;
  /** How many other starts were being prepared. */
  startDownloadPendingActions?: number;
  downloadId: string;
  /** Picture height. */
  resolution: number;
}

interface DownloadProgress extends Pick<DownloadAssetData, 'progress'> {
  assetId: string;
  processing?: boolean;
  downloaded?: boolean;
  queue?: number;
}

/** Asked for with the id of the user whose films they are. */
export const fetchDownloadedAssetsList = createAsyncAction<string, DownloadAssetData[]>(
  'FETCH_DOWNLOADED_ASSETS_LIST',
);
export const startDownloadAsset = createAsyncAction<WantedDownload, DownloadAssetData>(
  'START_DOWNLOAD_ASSET',
);
/** The request follows a download until its end. */
export const updateDownloadAsset = createAsyncAction<DownloadAssetData, DownloadProgress>(
  'UPDATE_DOWNLOAD_ASSET',
);
/** By id only what is held is removed. */
export const removeDownloadAsset = createAsyncAction<string | DownloadAssetData, string>(
  'REMOVE_DOWNLOAD_ASSET',
);
export const stopDownloadingAsset = createAsyncAction<string, string>('STOP_DOWNLOADING_ASSET');
/** Removes all that isn't finished. */
export const clearDownloadingAssets = createAsyncAction('CLEAR_DOWNLOADING_ASSETS');
/** The same download again, from a new address. */
export const retryDownloadAsset = createAsyncAction<{ assetId: string }>('RETRY_DOWNLOAD_ASSET');
export const removeDownloadId = createAction<string>('REMOVE_DOWNLOAD_ID');

/** The status entry of the clearing. */
export const clearDownloadingAssetsId = 'clearDownloadingAssets';
