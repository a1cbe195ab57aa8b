import { createAction, type UnknownAction } from '@reduxjs/toolkit';

export interface DownloadState {
  /** The titles kept on this device; absent until they are known. */
  data?: unknown[];
}

export const resetDownloadState = createAction('RESET_DOWNLOAD_STATE');

export function downloadReducer(state: DownloadState = {}, action: UnknownAction): DownloadState {
  return resetDownloadState.match(action) ? {} : state;
}
