/*
 * Builds three films as plain data: when each shot begins and what draws it, which titles and
 * spoken lines go with it, and how its music is made. The drawing functions come from the scene
 * modules, the notes from the bar tables here, and `score` turns those into one `Sound` of the
 * film's length. Pictures, words and music are tied together by nothing but their times in
 * seconds, counted from the film's beginning, so whoever moves a shot must move its titles, lines
 * and sounds as well.
 */
import { coffee, kite, lamp } from './adverts.ts';
import type { Canvas } from './canvas.ts';
import { CITY_SECONDS, city } from './city.ts';
import type { Film, Title } from './film.ts';
import { calm, storm } from './lighthouse.ts';
import { carriages, feature, lake, platform, valley } from './nightTrain.ts';
import { type Bar, harp, playBars, reed, Sound } from './sound.ts';

/**
 * A further `Language` needs an entry here too. The scores take nothing else from the language;
 * the notes and their times stay the same.
 */
const leads = { en: harp, pl: reed };

/** Bars above and below, and less color: what happened before. */
const remembered = (draw: (canvas: Canvas, seconds: number) => void) => (canvas: Canvas, seconds: number) => {
  // The scene must be complete first, since the loop below recolors the pixels it finds in the
  // canvas.
  draw(canvas, seconds);
  const { pixels, height } = canvas;
  canvas.each(0, 0, canvas.width, height, (at, _x, y) => {
    // The weights add up to 1, so a pixel that is already grey keeps its value. A grey of 0.5
    // becomes 0.525, 0.485 and 0.43: more red and less blue, hence the warm tone. At a share of
    // 0.62 some of the scene's own color remains; in the bars the share is 1 and nothing remains.
    const grey = pixels[at]! * 0.3 + pixels[at + 1]! * 0.59 + pixels[at + 2]! * 0.11;
    const isBar = y < 62 || y >= height - 62;
    canvas.mix(
      at,
      isBar ? 0 : grey * 1.05,
      isBar ? 0 : grey * 0.97,
      isBar ? 0 : grey * 0.86,
      isBar ? 1 : 0.62,
    );
  });
};

const nightBars: Bar[] = [
  {
    chord: [50, 57, 65],
    tune: [
      [0, 74],
      [1.5, 77],
      [2, 81],
      [3, 79],
    ],
  },
  {
    chord: [46, 58, 65],
    tune: [
      [0, 77],
      [1.5, 74],
      [2, 70],
    ],
  },
  {
    chord: [41, 57, 60],
    tune: [
      [0, 72],
      [1.5, 77],
      [2, 81],
      [3, 84],
    ],
  },
  {
    chord: [48, 55, 64],
    tune: [
      [0, 79],
      [2, 76],
      [3, 72],
    ],
  },
];

/**
 * A steady rumble with a double knock every 1.2 seconds. For 20 to 28 the knocks begin at 20.4,
 * 21.6 and so on up to 26.4. Starting 0.4 late and stopping 0.6 early keeps each burst of noise
 * between `from` and `to`.
 */
function wheels(sound: Sound, from: number, to: number, loudness: number): void {
  sound.noise(from, to - from, 0.05, () => 0.35 * loudness);
  for (let at = from + 0.4; at < to - 0.6; at += 1.2) {
    for (const [delay, strength] of [
      [0, 1],
      [0.16, 0.75],
    ] as const) {
      // The burst starts 0.4 seconds before the knock and is silent until then, so the knock
      // itself falls on `at + delay`. It dies away quickly: 0.06 seconds later about a tenth is
      // left.
      sound.noise(at + delay - 0.4, 0.8, 0.12, (seconds) =>
        seconds < 0.4 ? 0 : Math.exp(-(seconds - 0.4) * 38) * 1.6 * strength * loudness,
      );
    }
  }
}

const DUSK = '#2b2c55';

/**
 * Both lines stand for 3.6 seconds. Calls 4 seconds apart therefore leave a gap of 0.4, and the
 * last one, from 53, is gone at 56.6, before the picture begins to fade at 56.8. Titles are
 * lettered after that fade, so it would not darken them.
 */
const credit = (from: number, small: string, large: string): Title[] => [
  { from, to: from + 3.6, text: small, x: 110, y: 250, size: 25, spacing: 1, color: DUSK },
  { from, to: from + 3.6, text: large, x: 108, y: 300, size: 48, spacing: 0.5, color: DUSK },
];

/**
 * Shots must be in order of `from` and begin at 0: the camera takes the last one that has started
 * and dissolves from its neighbor in the list. During a dissolve the earlier shot is still drawn,
 * with its seconds running on past its end.
 */
const nightTrain: Film = {
  folder: 'night-train',
  seconds: 57.6,
  shots: [
    { from: 0, draw: remembered((canvas, seconds) => city(canvas, seconds + 5)) },
    { from: 4.5, draw: remembered(platform), dissolve: 0.5 },
    { from: 9, draw: feature, dissolve: 0.6 },
    { from: 20, draw: valley, dissolve: 0.8 },
    { from: 28, draw: carriages, dissolve: 0.6 },
    { from: 36, draw: (canvas, seconds) => lake(canvas, seconds), dissolve: 1 },
    {
      from: 44,
      // Starting at 8 carries on the clock of the lake shot before, which began 8 seconds earlier.
      // While the two dissolve, at 44.5 for example, both draw the lake at 8.5, so the scene does
      // not jump. The light is full after 12 seconds, at 56.
      draw: (canvas, seconds) =>
        lake(canvas, seconds + 8, { light: Math.min(1, seconds / 12), train: false }),
      dissolve: 1,
    },
  ],
  titles: [
    { from: 0.5, to: 4, text: 'PREVIOUSLY', x: 70, y: 112, size: 22, spacing: 7, isBold: true },
    {
      from: 15.4,
      to: 19.4,
      text: 'FEATURE PRESENTATION',
      x: 640,
      y: 500,
      size: 27,
      spacing: 13,
      isCentered: true,
    },
    ...credit(45, 'Pictures', 'A small program, line by line'),
    ...credit(49, 'Music', 'Sine waves and a little noise'),
    ...credit(53, 'And you', 'Thank you for watching'),
  ],
  lines: [
    { from: 1, to: 4.2, en: 'She had one suitcase', pl: 'Miała jedną walizkę' },
    { from: 4.8, to: 8.4, en: 'and a ticket without a return.', pl: 'i bilet w jedną stronę.' },
    {
      from: 21,
      to: 24,
      en: 'The night train keeps no timetable.',
      pl: 'Nocny pociąg nie ma rozkładu jazdy.',
    },
    {
      from: 24.5,
      to: 27.7,
      en: 'It leaves when the last lamp is lit.',
      pl: 'Odjeżdża, gdy zapali się ostatnia lampa.',
    },
    {
      from: 29,
      to: 32,
      en: 'In the fourth carriage somebody is awake.',
      pl: 'W czwartym wagonie ktoś nie śpi.',
    },
    { from: 32.5, to: 35.6, en: 'Nobody speaks. The wheels do that.', pl: 'Nikt nic nie mówi. Mówią koła.' },
    { from: 37.5, to: 40.2, en: 'And then the lake,', pl: 'A potem jezioro' },
    { from: 40.6, to: 43.7, en: 'and the first light on it.', pl: 'i pierwsze światło na wodzie.' },
  ],
  // Must be called on the film itself, as `film.score(…)`, because the length comes from
  // `this.seconds`.
  score(language) {
    const sound = new Sound(this.seconds);
    playBars(sound, nightBars, leads[language], { from: 0.2, to: 9, beat: 0.72, loudness: 0.7 });
    // Ten single notes rise from 62 to 89, the last at 14.14, and lead up to the bars at 15.2. The
    // list needs one entry for each round of the loop.
    for (let star = 0; star < 10; star++)
      sound.note(harp, 10 + star * 0.46, 62 + [0, 3, 7, 10, 12, 15, 19, 22, 24, 27][star]!, 2, 0.16);
    playBars(sound, nightBars, leads[language], { from: 15.2, to: 19.9, beat: 1.15, loudness: 0.9 });
    playBars(sound, nightBars, leads[language], { from: 20, to: 57, beat: 0.78 });
    // The three stretches follow the valley, the carriages and the lake; the wheels are loudest
    // inside the train and stop one second before the last shot.
    wheels(sound, 20, 28, 0.35);
    wheels(sound, 28, 36, 0.65);
    wheels(sound, 36, 43, 0.2);
    return sound;
  },
  trailer: { first: 5, last: 10 },
};

/**
 * Played under the storm, slowly, with a `beat` of 1.2; the morning has its own bars and a `beat`
 * of 1.
 */
const seaBars: Bar[] = [
  {
    chord: [45, 57, 64],
    tune: [
      [0, 76],
      [1, 72],
      [2, 69],
    ],
  },
  {
    chord: [41, 57, 65],
    tune: [
      [0, 72],
      [2, 77],
      [3, 76],
    ],
  },
  {
    chord: [43, 55, 62],
    tune: [
      [0, 74],
      [1, 71],
      [2, 67],
    ],
  },
  {
    chord: [40, 56, 64],
    tune: [
      [0, 68],
      [2, 71],
      [3, 76],
    ],
  },
];
const morningBars: Bar[] = [
  {
    chord: [48, 60, 67],
    tune: [
      [0, 76],
      [1.5, 79],
      [2, 84],
    ],
  },
  {
    chord: [41, 57, 65],
    tune: [
      [0, 81],
      [2, 77],
      [3, 79],
    ],
  },
  {
    chord: [43, 59, 62],
    tune: [
      [0, 74],
      [1.5, 79],
      [2, 83],
    ],
  },
  {
    chord: [48, 55, 64],
    tune: [
      [0, 84],
      [2, 79],
    ],
  },
];
const jingle: Bar[] = [
  {
    chord: [48, 64, 67],
    tune: [
      [0, 76],
      [0.5, 79],
      [1, 84],
      [2, 83],
      [3, 79],
    ],
  },
  {
    chord: [53, 60, 69],
    tune: [
      [0, 81],
      [0.5, 77],
      [1, 84],
      [2, 88],
    ],
  },
];

/**
 * The name comes 0.6 seconds into the advert and the words 0.8 later; both leave at 4.7. Adverts
 * last 5 seconds and end in a hard cut, so the titles are gone before the next picture.
 */
const advert = (from: number, name: string, words: string, color: string, x: number, y: number): Title[] => [
  { from: from + 0.6, to: from + 4.7, text: name, x, y, size: 76, isBold: true, color },
  { from: from + 1.4, to: from + 4.7, text: words, x: x + 4, y: y + 66, size: 32, color },
];
const coffeeTitles = (from: number) => advert(from, 'North Coffee', 'Slowly does it.', '#5f2c22', 680, 290);

/**
 * No shot has a `dissolve`, so the adverts cut in abruptly. The storm runs from 10 to 30, and its
 * own seconds therefore from 0 to 20.
 */
const lighthouse: Film = {
  folder: 'lighthouse',
  seconds: 57.6,
  shots: [
    { from: 0, draw: coffee },
    { from: 5, draw: kite },
    { from: 10, draw: storm },
    { from: 30, draw: lamp },
    { from: 35, draw: coffee },
    { from: 40, draw: calm },
  ],
  titles: [
    ...coffeeTitles(0),
    ...advert(5, 'Paper Kite', 'Go where the wind goes.', '#ffffff', 100, 250),
    ...advert(30, 'Little Lamp', 'One more page.', '#ffe9bd', 880, 150),
    ...coffeeTitles(35),
    { from: 53.6, to: 57, text: 'THE END', x: 640, y: 250, size: 34, spacing: 16, isCentered: true },
  ],
  lines: [
    {
      from: 11.5,
      to: 14.6,
      en: 'Forty years he had kept this light.',
      pl: 'Od czterdziestu lat pilnował tego światła.',
    },
    {
      from: 15,
      to: 18.2,
      en: 'Forty years, and not one ship lost.',
      pl: 'Czterdzieści lat i ani jednego straconego statku.',
    },
    { from: 20, to: 23.2, en: 'Tonight somebody was late.', pl: 'Tej nocy ktoś się spóźniał.' },
    {
      from: 24,
      to: 28.6,
      en: 'So he turned the lamp by hand,\nand did not stop.',
      pl: 'Więc obracał lampę ręką\ni nie przestawał.',
    },
    {
      from: 41.5,
      to: 44.8,
      en: 'By morning the wind had nothing left to say.',
      pl: 'Rano wiatr nie miał już nic do powiedzenia.',
    },
    {
      from: 46,
      to: 49,
      en: 'She was an hour late for breakfast.',
      pl: 'Spóźniła się na śniadanie o godzinę.',
    },
    { from: 50, to: 53, en: 'He had kept the coffee warm.', pl: 'Kawa była jeszcze ciepła.' },
  ],
  score(language) {
    const sound = new Sound(this.seconds);
    // These are the starts of the four adverts. The jingle is played on the harp in both
    // languages.
    for (const from of [0, 5, 30, 35])
      playBars(sound, jingle, harp, { from, to: from + 4.9, beat: 0.6, loudness: 0.9 });
    playBars(sound, seaBars, leads[language], { from: 10.2, to: 29.8, beat: 1.2 });
    playBars(sound, morningBars, leads[language], { from: 40.2, to: 57, beat: 1 });
    sound.noise(10, 20, 0.3, () => 0.05);
    // Wind that swells between 0.12 and 0.48 about every 4.8 seconds. The calm sea below does the
    // same more softly and slowly, between 0.02 and 0.3.
    sound.noise(10.01, 20, 0.06, (seconds) => 0.3 + 0.18 * Math.sin(seconds * 1.3));
    sound.noise(40, 17.6, 0.06, (seconds) => 0.16 + 0.14 * Math.sin(seconds * 0.9));
    // Half a second after the lightning in `storm`, which flashes at 6.2 and 15.1 of its own time,
    // that is at 16.2 and 25.1 here. Both places have to change together.
    for (const thunder of [16.7, 25.6])
      sound.noise(thunder, 4, 0.02, (seconds) => 1.7 * Math.exp(-seconds * 1.1));
    return sound;
  },
  trailer: { first: 3, last: 7 },
};

const cityBars: Bar[] = [
  {
    chord: [53, 60, 69],
    tune: [
      [0, 76],
      [1.5, 72],
      [2, 69],
      [3.5, 72],
    ],
  },
  {
    chord: [52, 59, 67],
    tune: [
      [0, 74],
      [1.5, 71],
      [2, 67],
    ],
  },
  {
    chord: [50, 60, 65],
    tune: [
      [0, 72],
      [1.5, 69],
      [2, 65],
      [3.5, 69],
    ],
  },
  {
    chord: [48, 59, 64],
    tune: [
      [0, 71],
      [2, 67],
      [3, 74],
    ],
  },
];

/**
 * Being endless, it gets no fade from black or to black, which would show at the seam.
 */
const cityFilm: Film = {
  folder: 'city',
  seconds: CITY_SECONDS,
  isEndless: true,
  shots: [{ from: 0, draw: city }],
  titles: [],
  lines: [
    {
      from: 2,
      to: 6,
      en: 'Every evening the city counts its windows.',
      pl: 'Co wieczór miasto liczy swoje okna.',
    },
    {
      from: 8,
      to: 12,
      en: 'One for whoever is still at work,',
      pl: 'Jedno dla tych, którzy jeszcze pracują,',
    },
    {
      from: 12.5,
      to: 16.5,
      en: 'one for whoever is already home,',
      pl: 'jedno dla tych, którzy są już w domu,',
    },
    { from: 20, to: 24, en: 'and one that somebody left on', pl: 'i jedno, które ktoś zostawił zapalone,' },
    { from: 24.5, to: 28.5, en: 'so that you find the way.', pl: 'żeby można było trafić.' },
  ],
  score(language) {
    const sound = new Sound(this.seconds, true);
    playBars(sound, cityBars, leads[language], { from: 0, to: this.seconds, beat: 0.8 });
    sound.noise(0, this.seconds, 0.04, () => 0.22);
    return sound;
  },
};

/**
 * `folder` is both the name by which a film is asked for on the command line and the place it is
 * written to, so two films must not share one.
 */
export const films = [nightTrain, lighthouse, cityFilm];
