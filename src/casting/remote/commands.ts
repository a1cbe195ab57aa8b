import { CHROMECAST_MEDIA_LOADING_STATES } from '@/common/constants';
import { cast, MediaPlayerState } from '@/platform/cast';

/** What is refused changes nothing: the television's next report shows how things stand. Tells whether it was done. */
const send = (command: Promise<void>) =>
  command.then(
    () => true,
    (error) => {
      console.warn('The television refused a command', error);
      return false;
    },
  );

const playerState = () => cast.mediaStatus.current()?.playerState;

export const isMediaBuffering = (state?: MediaPlayerState) =>
  state !== undefined && CHROMECAST_MEDIA_LOADING_STATES.includes(state);

export const pause = () => void send(cast.pause());

/** Whether the title goes on by itself; until then the television must not be told to play. */
const isLoading = () => playerState() === MediaPlayerState.IDLE || isMediaBuffering(playerState());

export function play() {
  if (!isLoading()) void send(cast.play());
}

/** For a moment, after which it is told to play. */
export function hold() {
  if (!isLoading()) pause();
}

export const playOrPause = () => (playerState() === MediaPlayerState.PLAYING ? pause() : play());

let soughtItem: number | undefined;

export function seek(seconds: number) {
  soughtItem = cast.mediaStatus.current()?.currentItemId;
  return send(cast.seek(seconds));
}

/** Whether what plays was sent elsewhere from here since it began. */
export const hasSought = () =>
  soughtItem !== undefined && soughtItem === cast.mediaStatus.current()?.currentItemId;

export const changeVolume = (volume: number) => send(cast.setVolume(volume));
export const changeActiveTracks = (ids: number[]) => void send(cast.setActiveTracks(ids));

/** What follows from it follows from the end of the session. */
export const closeCurrentConnection = () => void send(cast.endCurrentSession());
