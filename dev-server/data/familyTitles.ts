import type { Title } from './titles.ts';

/** For everybody, the kids profiles included; in order of popularity. */
export const familyTitles: Title[] = [
  {
    id: 'captain-button',
    type: 'MOVIE',
    name: { en: 'Captain Button and the Cloud Whale', pl: 'Kapitan Guzik i podniebny wieloryb' },
    description: {
      en: 'A boy, a balloon and a very large, very shy friend.',
      pl: 'Chłopiec, balon i bardzo duży, bardzo nieśmiały przyjaciel.',
    },
    year: 2026,
    genres: ['Animation', 'Family'],
    moods: ['Heartwarming', 'Epic'],
    crew: { DIRECTOR: 'Lumi Harkonen', CAST: 'Gus Pellerin, Willa Stroud', STUDIO: 'Paper Lantern' },
    access: 'everyone',
    trailer: true,
  },
  {
    id: 'cinder-and-moss',
    type: 'MOVIE',
    name: { en: 'Cinder & Moss', pl: 'Iskierka i Mech' },
    description: {
      en: 'A fox who is afraid of the dark and an owl who is afraid of the day share one forest and one shift.',
      pl: 'Lis, który boi się ciemności, i sowa, która boi się dnia, dzielą jeden las i jeden dyżur.',
    },
    year: 2025,
    genres: ['Animation', 'Family'],
    moods: ['Heartwarming', 'Cosy'],
    crew: { DIRECTOR: 'Sol Avery', STUDIO: 'Paper Lantern' },
    trailer: true,
  },
  {
    id: 'bip',
    type: 'MOVIE',
    name: { en: 'Bip!', pl: 'Bip!' },
    description: {
      en: 'The smallest robot in the factory has one job. Today he finds out what it is for.',
      pl: 'Najmniejszy robot w fabryce ma jedno zadanie. Dziś dowie się, po co.',
    },
    year: 2024,
    genres: ['Animation', 'Science fiction'],
    moods: ['Funny'],
    crew: { DIRECTOR: 'Jun Tavares', STUDIO: 'Paper Lantern' },
  },
  {
    id: 'kites-over-mara',
    type: 'MOVIE',
    name: { en: 'Kites Over Mara', pl: 'Latawce nad Marą' },
    description: {
      en: 'The village has no wind. Amina has a plan.',
      pl: 'W wiosce nie ma wiatru. Amina ma plan.',
    },
    year: 2023,
    genres: ['Family', 'Adventure'],
    moods: ['Inspiring'],
    crew: { DIRECTOR: 'Sunniva Okoro', CAST: 'Adaeze Lindqvist' },
    access: 'everyone',
  },
  {
    id: 'moon-garden',
    type: 'SHOW',
    name: { en: 'Pip in the Moon Garden', pl: 'Pip w księżycowym ogrodzie' },
    description: {
      en: 'Every night Pip waters the flowers that only open in the dark.',
      pl: 'Co noc Pip podlewa kwiaty, które otwierają się tylko po ciemku.',
    },
    year: 2025,
    genres: ['Animation', 'Family'],
    moods: ['Relaxing', 'Cosy'],
    crew: { DIRECTOR: 'Lumi Harkonen', STUDIO: 'Paper Lantern' },
    access: 'everyone',
    seasons: [
      {
        episodes: [
          {
            name: { en: 'The Sleepy Snail', pl: 'Śpiący ślimak' },
            description: {
              en: 'Somebody has fallen asleep on the watering can.',
              pl: 'Ktoś zasnął na konewce.',
            },
          },
          {
            name: { en: 'A Borrowed Star', pl: 'Pożyczona gwiazda' },
            description: {
              en: 'Pip finds a star and has to give it back before morning.',
              pl: 'Pip znajduje gwiazdę i musi ją oddać przed świtem.',
            },
          },
          {
            name: { en: 'The Loudest Moth', pl: 'Najgłośniejsza ćma' },
            description: {
              en: 'A choir practice that nobody asked for.',
              pl: 'Próba chóru, o którą nikt nie prosił.',
            },
          },
          {
            name: { en: 'Rain on Tuesday', pl: 'Deszcz we wtorek' },
            description: {
              en: 'The flowers would like an umbrella, please.',
              pl: 'Kwiaty poproszą o parasol.',
            },
          },
        ],
      },
    ],
  },
  {
    id: 'rocket-otters',
    type: 'SHOW',
    name: { en: 'Rocket Otters', pl: 'Rakietowe wydry' },
    description: {
      en: 'Four otters, one rocket, no brakes.',
      pl: 'Cztery wydry, jedna rakieta, żadnych hamulców.',
    },
    year: 2026,
    genres: ['Animation', 'Comedy'],
    moods: ['Funny', 'Epic'],
    crew: { DIRECTOR: 'Jun Tavares', CAST: 'Gus Pellerin, Yara Benhaim, Sol Avery' },
    seasons: [
      {
        trailer: true,
        episodes: [
          {
            name: { en: 'Countdown Trouble', pl: 'Kłopoty z odliczaniem' },
            description: {
              en: 'Nobody knows what comes after seven.',
              pl: 'Nikt nie wie, co jest po siódemce.',
            },
            access: 'everyone',
          },
          {
            name: { en: 'Planet of Soup', pl: 'Planeta zupy' },
            description: { en: 'Bring your own spoon.', pl: 'Łyżkę proszę przynieść ze sobą.' },
          },
          {
            name: { en: 'The Great Fish Eclipse', pl: 'Wielkie rybie zaćmienie' },
            description: {
              en: 'Something enormous swims in front of the sun.',
              pl: 'Coś ogromnego przepływa przed słońcem.',
            },
          },
        ],
      },
      {
        episodes: [
          {
            name: { en: 'Otter Space', pl: 'Wydrokosmos' },
            description: {
              en: 'Further than any otter has gone.',
              pl: 'Dalej niż jakakolwiek wydra przedtem.',
            },
          },
          {
            name: { en: 'Left Engine, Right Engine', pl: 'Lewy silnik, prawy silnik' },
            description: { en: 'An argument about directions.', pl: 'Kłótnia o kierunki.' },
          },
        ],
      },
    ],
  },
  {
    id: 'tiny-town',
    type: 'SHOW',
    name: { en: 'Tiny Town Fire Brigade', pl: 'Straż pożarna z Małego Miasta' },
    description: {
      en: 'The smallest engine in the country, and the bravest hamsters.',
      pl: 'Najmniejszy wóz w kraju i najodważniejsze chomiki.',
    },
    year: 2022,
    genres: ['Family', 'Animation'],
    moods: ['Funny', 'Cosy'],
    crew: { DIRECTOR: 'Sol Avery' },
    seasons: [
      {
        episodes: [
          {
            name: { en: 'Smoke Over the Bakery', pl: 'Dym nad piekarnią' },
            description: { en: 'Somebody forgot the buns.', pl: 'Ktoś zapomniał o bułeczkach.' },
          },
          {
            name: { en: 'The Cat on the Roof', pl: 'Kot na dachu' },
            description: {
              en: 'A rescue that nobody in the brigade is looking forward to.',
              pl: 'Akcja, na którą nikt w straży nie czeka z radością.',
            },
          },
        ],
      },
      { episodes: [] },
    ],
  },
];
