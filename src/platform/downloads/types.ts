/** What a rejection of `getDownloadProgress` says when there is no such download, or none any more. */
export const DOWNLOAD_NOT_EXISTS = 'Download not exists';

/** Why a running download can't go on. */
export const DownloadError = {
  /** Says nothing about a single film: all of them stand still. */
  LOST_INTERNET_CONNECTION: 'lostInternetConnection',
  LOW_MEMORY_ERROR: 'memoryError',
  NETWORK_ERROR: 'networkError',
  /** Nothing is wrong with the download: it only has to be started again. */
  IOS_RETRY_DOWNLOAD: 'appleBugPleaseRetry',
  /** The viewer has ended it outside the app. */
  STOPPED: 'stopped',
} as const;
export type DownloadError = (typeof DownloadError)[keyof typeof DownloadError];

export interface DownloadErrorEvent {
  errorType: DownloadError;
  assetId?: string;
  assetName?: string;
  code?: string;
  message?: string;
}

export const OfflineMetricsEventType = {
  TRANSACTION_START: 'onTransactionStart',
  CHILD_OPERATION_START: 'onChildOperationStart',
  TRANSACTION_END: 'onTransactionEnd',
  TRANSACTION_FAILED: 'onTransactionFailed',
} as const;
export type OfflineMetricsEventType = (typeof OfflineMetricsEventType)[keyof typeof OfflineMetricsEventType];

/** Points in time of one download, for measuring it. */
export interface OfflineMetricsEvent {
  event_type: OfflineMetricsEventType;
  asset_id: string;
  transaction_name?: string;
  operation_name?: string;
  error_description?: string;
  error_domain?: string;
  error_code?: string;
  download_progress?: number;
  underlying_error_code?: string;
  underlying_error_description?: string;
  underlying_error_domain?: string;
  underlying_errors?: string;
}

export interface DownloadEvents {
  downloadError: DownloadErrorEvent;
  OfflineMetricsEvent: OfflineMetricsEvent;
}

export interface DownloadEmitter {
  addListener<Name extends keyof DownloadEvents>(
    event: Name,
    listener: (data: DownloadEvents[Name]) => void,
  ): { remove(): void };
}

/**
 * Films are kept for each user apart; whatever names no user is about the one named last. A film is described by a JSON
 * text with at least `id`, `url`, `bitrate` and `assetName`, which the lists give back with `localURL`. `downloadId` is
 * left out once the film's end is known to the app.
 */
export interface VideoDownloadModule {
  /** The films that are wholly here. */
  getDownloadedList(userId: string): Promise<string[]>;
  /** Those on their way, and those that the system has dropped. */
  getDownloadingList(): Promise<string[]>;
  /** Resolves when the download is accepted; changes nothing when the film is here already, or on its way. */
  downloadFile(videoJson: string, userId: string): Promise<void>;
  /** The same download from its beginning, maybe from another address. */
  retryFileDownload(videoJson: string, userId: string): Promise<void>;
  /**
   * Whole per cents; 100 only when all of it is here. Rejects with `DOWNLOAD_NOT_EXISTS`. Whoever asks has the film in a
   * list: from then on an event tells what goes wrong, or went wrong before.
   */
  getDownloadProgress(url: string, assetId: string): Promise<number>;
  /** Every address that a film was ever loaded from names it. Nothing is left of what was loaded. */
  forceStopDownloading(url: string): Promise<void>;
  deleteFile(url: string): Promise<void>;
  /** All films of a user, whoever was named last. */
  deleteFilesOf(userId: string): Promise<void>;
}
