/*
 * Gathers what differs between Android and an iPhone in playback, as two objects of one interface:
 * the kind of stream, the source of a downloaded film, the wording of failures for error tracking,
 * and some fixed traits. playbackService picks between them. Both take a fatal error's record as
 * well as the event of a survived failure, and the small helpers above them bring these into one
 * form.
 */
import { os } from '@/platform/os';
import type { PlayerErrorEvent, VideoErrorData, VideoSource } from './types';

export const StreamType = { DASH: 'DASH', HLS: 'HLS' } as const;
/**
 * Shares its name with the object, so StreamType serves both as a value and as the type 'DASH' |
 * 'HLS'.
 */
export type StreamType = (typeof StreamType)[keyof typeof StreamType];

export const GetSourceTypeVariant = { CHROMECAST: 'CHROMECAST' } as const;
export type GetSourceTypeVariant = (typeof GetSourceTypeVariant)[keyof typeof GetSourceTypeVariant];

export interface DownloadedFile {
  /** The asset's id. */
  id: string;
  url: string;
}

type ErrorReport = VideoErrorData | PlayerErrorEvent;

/** How playback differs between the two systems. */
export interface PlatformPlaybackService {
  getSourceType(options?: { variant?: GetSourceTypeVariant }): StreamType;
  prepareOfflinePlayback(file: DownloadedFile): { source: VideoSource };
  prepareErrorTrackingCode(report: ErrorReport): string;
  prepareErrorTrackingMessage(report: ErrorReport): string;
  /** The text of a failure that playback survived; nothing when the player gave no information. */
  findErrorText(staticInfo: PlayerErrorEvent['static_info']): string | undefined;
  splashScreenSourceType: 'android' | 'ios';
  audioTrackType: 'index';
  textTrackType: 'index';
  canChangeQuality: boolean;
  shouldHandlePlayableDurationManually: boolean;
  videoFormat: 'dash' | 'hls';
  isHandlingAirplay: boolean;
  /** What the tab bar leaves out of the safe area. */
  paddingBottomNavigationTabs: number;
  shouldCheckBufferingAfterInternetLost: boolean;
  shouldCheckBackgroundStatus: boolean;
}

const ERROR_CODE_LENGTH = 35;
const NATIVE_ERROR_STRING_KEY = 'error_string';

/**
 * A survived failure has a plain string as its error, so there are no details; the code is then
 * empty and nothing throws.
 */
const detailsOf = ({ error }: ErrorReport) => (typeof error === 'string' ? {} : error);
/**
 * A missing value gives an empty code, while the number 0 gives '0', since the default replaces
 * undefined alone. Longer texts are cut to 35 characters.
 */
const toErrorCode = (value: unknown = '') => String(value).slice(0, ERROR_CODE_LENGTH);
/**
 * Keeps a missing value from becoming the word "undefined".
 */
const toText = (value: unknown) => (value === undefined ? '' : String(value));

const AndroidPlaybackService: PlatformPlaybackService = {
  getSourceType: () => StreamType.DASH,
  // localURL holds the id, not an address. From the id '7' and the url 'film.mpd' comes { uri:
  // 'film.mpd', localURL: '7' }; findAddress looks up '7' and falls back to the uri.
  prepareOfflinePlayback: ({ id, url }) => ({ source: { uri: url, localURL: id } }),
  prepareErrorTrackingCode: (report) => toErrorCode(detailsOf(report).errorException),
  prepareErrorTrackingMessage: (report) => detailsOf(report).errorString ?? '',
  findErrorText(staticInfo) {
    if (!Array.isArray(staticInfo)) return undefined;
    // Takes the first entry that has the key, whatever its value. Without such an entry the result
    // is undefined, not an empty text.
    const entry = staticInfo.find((info) => NATIVE_ERROR_STRING_KEY in info);
    return entry && toText(entry[NATIVE_ERROR_STRING_KEY]);
  },
  splashScreenSourceType: 'android',
  audioTrackType: 'index',
  textTrackType: 'index',
  canChangeQuality: true,
  shouldHandlePlayableDurationManually: false,
  videoFormat: 'dash',
  isHandlingAirplay: false,
  paddingBottomNavigationTabs: 0,
  shouldCheckBufferingAfterInternetLost: false,
  shouldCheckBackgroundStatus: true,
};

const iOSPlaybackService: PlatformPlaybackService = {
  // The default lets it be called without options. A Chromecast gets DASH although the iPhone
  // itself plays HLS.
  getSourceType: ({ variant } = {}) =>
    variant === GetSourceTypeVariant.CHROMECAST ? StreamType.DASH : StreamType.HLS,
  prepareOfflinePlayback: ({ id, url }) => ({ source: { uri: url, assetId: id } }),
  prepareErrorTrackingCode: (report) => toErrorCode(detailsOf(report).code),
  // Both labels stay even when the details are missing, so this message is never empty, unlike
  // Android's.
  prepareErrorTrackingMessage(report) {
    const { localizedFailureReason = '', localizedDescription = '' } = detailsOf(report);
    return `reason: ${localizedFailureReason} description: ${localizedDescription}`;
  },
  findErrorText(staticInfo) {
    // A list is Android's form and counts as no information here. A record without the key gives
    // an empty text instead.
    if (!staticInfo || Array.isArray(staticInfo)) return undefined;
    return toText(staticInfo[NATIVE_ERROR_STRING_KEY]);
  },
  splashScreenSourceType: 'ios',
  audioTrackType: 'index',
  textTrackType: 'index',
  canChangeQuality: false,
  shouldHandlePlayableDurationManually: true,
  videoFormat: 'hls',
  isHandlingAirplay: true,
  paddingBottomNavigationTabs: 4,
  shouldCheckBufferingAfterInternetLost: true,
  shouldCheckBackgroundStatus: false,
};

/**
 * Asks for the system at each call, so a test may switch it in between. Whatever isn't iOS gets
 * Android's service.
 */
export const playbackService = () => (os() === 'ios' ? iOSPlaybackService : AndroidPlaybackService);
