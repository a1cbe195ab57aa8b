import { isIos, later, machine, type View } from './machine.ts';
import { find, tell, viewsNow } from './views.ts';

interface Film {
  uri: string;
  position: number;
  timer?: number;
}

const DURATION = 60;
const SPLASH_DURATION = 0.5;

const films = new Map<number, Film>();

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
  const duration = film.uri.includes('splash') ? SPLASH_DURATION : DURATION;
  const picture = { width: 1280, height: 720 };
  tell(view, 'topVideoLoad', {
    duration,
    currentTime: film.position,
    naturalSize: { ...picture, orientation: 'landscape' },
    audioTracks: [{ index: 0, title: 'English', language: 'en', selected: true }],
    textTracks: [],
    ...(!isIos && {
      videoTracks: [{ ...picture, bitrate: 900_000, trackId: '1', index: 0, selected: true }],
    }),
  });
  tell(view, 'topReadyForDisplay');
  play(view, film, duration);
}

function play(view: View, film: Film, duration: number) {
  const { paused, progressUpdateInterval: interval = 250 } = find(view)?.props ?? {};
  film.timer = later(() => {
    if (!paused) film.position += interval / 1000;
    const times = { currentTime: film.position, playableDuration: duration, seekableDuration: duration };
    if (!paused) tell(view, 'topVideoProgress', times);
    if (film.position < duration) play(view, film, duration);
    else tell(view, 'topVideoEnd');
  }, interval);
}

export const videoManager = {
  async seekCmd(tag: number, seconds: number) {
    const film = films.get(tag);
    const view = find({ tag });
    if (!film || !view) return;
    film.position = seconds;
    later(() => tell(view, 'topVideoSeek', { currentTime: seconds, seekTime: seconds }));
  },
};
