import { emit } from './events.ts';
import { isIos, later, machine, type View } from './machine.ts';
import { find, tell, viewsNow } from './views.ts';

interface Film {
  uri: string;
  position: number;
  timer?: number;
}

const DURATION = 600;
const SPLASH_DURATION = 0.5;
/** How far a live stream can be wound back. */
const LIVE_WINDOW = 30;

const PICTURE = { width: 1280, height: 720 };

const films = new Map<number, Film>();
const isLive = ({ uri }: Film) => uri.includes('/live/');

/** What else the phone plays: the viewer's music, until a film takes the sound. */
export const sound = { isMusicOn: true, film: undefined as View | undefined };

/** Plays as react-native-video reports it: an iPhone names no video tracks. */
export function followFilms() {
  for (const [tag, { timer }] of films) {
    if (find({ tag })) continue;
    machine.clearTimeout(timer);
    films.delete(tag);
  }
  for (const view of viewsNow()) {
    const { uri, startPosition = 0 } = view.props.src ?? {};
    if (view.name !== 'RCTVideo' || !uri || films.get(view.tag)?.uri === uri) continue;
    machine.clearTimeout(films.get(view.tag)?.timer);
    const film: Film = { uri, position: Math.max(startPosition, 0) / 1000 };
    films.set(view.tag, film);
    film.timer = later(() => open(view, film), 50);
  }
}

function open(view: View, film: Film) {
  const duration = lengthOf(film);
  tell(view, 'topVideoLoad', {
    duration,
    currentTime: film.position,
    naturalSize: { ...PICTURE, orientation: 'landscape' },
    audioTracks: [{ index: 0, title: 'English', language: 'en', selected: true }],
    textTracks: [],
    ...(!isIos && {
      videoTracks: [{ ...PICTURE, bitrate: 900_000, trackId: '1', index: 0, selected: true }],
    }),
  });
  tell(view, 'topReadyForDisplay');
  takeSound(view);
  if (isLive(film) && !isIos && !view.props.controlsStyles?.hideLiveBadge) {
    machine.report('a red “LIVE” lies over the film');
  }
  play(view, film, duration);
}

function lengthOf(film: Film) {
  if (isLive(film)) return LIVE_WINDOW;
  return film.uri.includes('splash') ? SPLASH_DURATION : DURATION;
}

/** Each film does, also one without any sound, unless it is told not to. */
function takeSound(view: View) {
  const { paused, muted, mixWithOthers, disableFocus } = find(view)?.props ?? {};
  if (paused || (isIos ? muted || mixWithOthers === 'mix' : disableFocus)) return;
  sound.isMusicOn = false;
  if (!isIos && sound.film) tell(sound.film, 'topAudioFocusChanged', { hasAudioFocus: false });
  sound.film = view;
}

function play(view: View, film: Film, duration: number) {
  const { paused, progressUpdateInterval: interval = 250 } = find(view)?.props ?? {};
  film.timer = later(() => {
    if (!paused && !isLive(film)) film.position += interval / 1000;
    const times = { currentTime: film.position, playableDuration: duration, seekableDuration: duration };
    if (!paused) tell(view, 'topVideoProgress', times);
    if (film.position < duration) play(view, film, duration);
    else tell(view, 'topVideoEnd');
  }, interval);
}

/** Android says so when a live stream was paused for too long, and goes on at its newest second. */
export function fallBehind(view: View) {
  const errorString = 'ExoPlaybackException: ERROR_CODE_BEHIND_LIVE_WINDOW';
  tell(view, 'topVideoError', { error: { errorString, errorCode: '21002' } });
}

const RESTORE = 'restoreUserInterfaceForPIPStopCompletionHandler';
const WINDOW_MS = 300;

/** The viewer leaves the app, watches on in a small window and comes back through it. */
export async function watchInSmallWindow() {
  const tellState = (state: string) => emit('appStateDidChange', { app_state: state });
  const wait = () => new Promise<void>((done) => later(done, WINDOW_MS));
  // Android tells all that are there.
  const inWindow = viewsNow().filter(
    ({ tag, props }) => films.has(tag) && (!isIos || props.enterPictureInPictureOnLeave),
  );
  const tellWindow = (isActive: boolean) => {
    for (const view of inWindow) tell(view, 'topPictureInPictureStatusChanged', { isActive });
  };

  if (isIos) tellState('inactive');
  tellState('background');
  tellWindow(true);
  await wait();
  if (!isIos && inWindow.length > 1) machine.report('the app ends, because the window held two films');
  if (isIos) {
    const isAnswered = () => inWindow.every((view) => find(view)?.props[RESTORE]);
    const wasAnswered = isAnswered();
    for (const view of inWindow) tell(view, 'topRestoreUserInterfaceForPictureInPictureStop');
    await wait();
    // The same answer as the last time isn't passed on.
    if (wasAnswered || !isAnswered()) machine.report('the small window waits for an answer');
  }
  tellWindow(false);
  tellState('active');
}

export const videoManager = {
  async seekCmd(tag: number, seconds: number) {
    const film = films.get(tag);
    const view = find({ tag });
    if (!film || !view) return;
    film.position = seconds;
    later(() => tell(view, 'topVideoSeek', { currentTime: seconds, seekTime: seconds }));
  },
  /** Here a film heeds its prop alone. */
  async setPlayerPauseStateCmd() {},
};
