/*
 * Turns typed actions into new player states and makes a setter for each kind of action. FIELDS
 * and MODALS are the source for both: the types of payloads, actions and setters derive from them,
 * and so do the reducer's default case and the setters built at run time. A plain field therefore
 * needs only its name in FIELDS to get an action and a setter.
 */
import type { ModalsVisibility, PlayerQuality, VideoPlayerState } from './videoPlayerState';

const FIELDS = [
  'isBuffering',
  'hasPicture',
  'isVideoEnded',
  'selectedAudioTrack',
  'selectedTextTrack',
  'isOverlayVisible',
  'videoData',
  'resizeMode',
  'isPaused',
  'currentSecond',
  'error',
  'assetPlayback',
  'offlinePlayback',
  'pictureInPictureActive',
  'nextEpisode',
  'isPlayingDownloadedFile',
  'isInErrorState',
  'currentVideoTrack',
  'activePlaylist',
  'isPlayingAds',
  'currentFrame',
  'isOverlayDisabled',
  'playerStatus',
] as const satisfies (keyof VideoPlayerState)[];
type Field = (typeof FIELDS)[number];

/**
 * From action type to key in modalsVisibility. A new modal also needs its own case in the reducer.
 */
const MODALS = {
  settingsModalVisibility: 'settingsModal',
  tracksModalVisibility: 'tracksModal',
  episodeSelectorModalVisibility: 'episodeSelectorModal',
  chromecastDeviceSelectorModalVisibility: 'chromecastDeviceSelectorModalVisibility',
} as const satisfies Record<string, keyof ModalsVisibility>;

interface Payloads extends Pick<VideoPlayerState, Field>, Record<keyof typeof MODALS, boolean> {
  quality: Partial<PlayerQuality>;
  videoStartTime: number;
}

type ActionType = keyof Payloads;
/**
 * A union with one member per type, so a payload of the wrong kind for its type doesn't compile.
 */
export type VideoPlayerAction = {
  [Type in ActionType]: { type: Type; payload: Payloads[Type] };
}[ActionType];

export function videoPlayerReducer(state: VideoPlayerState, action: VideoPlayerAction): VideoPlayerState {
  const { type, payload } = action;
  switch (type) {
    case 'quality':
      // Merged, so an empty payload keeps the present limit.
      return { ...state, quality: { ...state.quality, ...payload } };
    case 'videoStartTime':
      return { ...state, startVideoTime: payload };
    case 'settingsModalVisibility':
    case 'tracksModalVisibility':
    case 'episodeSelectorModalVisibility':
    case 'chromecastDeviceSelectorModalVisibility':
      return { ...state, modalsVisibility: { ...state.modalsVisibility, [MODALS[type]]: payload } };
    default:
      // An unlisted type returns the same object, so nothing looks changed.
      return FIELDS.includes(type) ? { ...state, [type]: payload } : state;
  }
}

/** What has no plain setter is set by the element's reports, or has more to it than the field. */
type SetterType = Exclude<ActionType, 'isBuffering' | 'currentSecond' | 'error'>;
export type VideoPlayerSetters = {
  [Type in SetterType as `set${Capitalize<Type>}`]: (payload: Payloads[Type]) => void;
};

const SETTER_TYPES = [...FIELDS, 'quality', 'videoStartTime', ...Object.keys(MODALS)];

export function createSetters(dispatch: (action: VideoPlayerAction) => void): VideoPlayerSetters {
  // 'isPaused' becomes setIsPaused. The setters that the type leaves out exist here too, so
  // createVideoPlayer has to spread these before its own setCurrentSecond.
  const setters = SETTER_TYPES.map((type) => [
    `set${type[0]?.toUpperCase()}${type.slice(1)}`,
    (payload: unknown) => dispatch({ type, payload } as VideoPlayerAction),
  ]);
  return Object.fromEntries(setters);
}
