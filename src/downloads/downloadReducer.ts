import type { UnknownAction } from 'redux';
import { createAction } from '@/core/store/createAction';

export interface DownloadAssetData {
  /** The asset's id. */
  id: string;
  /** Of the stream that was downloaded. */
  url: string;
  /** All of it is on this device. */
  downloaded: boolean;
}

export interface DownloadState {
  /** The titles kept on this device; absent until they are known. */
  data?: DownloadAssetData[];
}

export const resetDownloadState = createAction('RESET_DOWNLOAD_STATE');

export function downloadReducer(state: DownloadState = {}, action: UnknownAction): DownloadState {
  return resetDownloadState.match(action) ? {} : state;
}

export function selectDownloadedAsset({ download }: { download: DownloadState }, assetId?: string) {
  return download.data?.find(({ id, downloaded }) => downloaded && id === assetId);
}
