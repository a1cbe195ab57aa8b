/*
 * Supplies the live part of the catalogue as plain data: events that take place once, and
 * channels. Only the events carry startsIn, which is a relative number and not a date, so the data
 * doesn't go stale; the cup final's is negative. Collections and pages refer to these entries by
 * id, so renaming one means changing it there too: onAir names the cup final and all the channels,
 * and upcoming names the other two events.
 */
import type { Title } from './titles.ts';

/**
 * Access and description may be left out, as hearth does with both. The {origin} in the text of
 * the awards is literal, since the strings are in plain quotes; it stays as it is until code that
 * uses the description replaces it. Keep it the same in both languages.
 */
export const liveTitles: Title[] = [
  {
    id: 'northern-cup-final',
    type: 'LIVE_EVENT',
    name: {
      en: 'Northern Cup Final: Harbour City – Kestrels',
      pl: 'Finał Pucharu Północy: Harbour City – Kestrels',
    },
    description: {
      en: 'Ninety minutes, one trophy, and a wind from the north-west that has already taken two corner flags.',
      pl: 'Dziewięćdziesiąt minut, jeden puchar i północno-zachodni wiatr, który porwał już dwie chorągiewki.',
    },
    genres: ['Sport'],
    moods: ['Tense'],
    startsIn: -0.5,
  },
  {
    id: 'midnight-sun-sessions',
    type: 'LIVE_EVENT',
    name: { en: 'Midnight Sun Sessions', pl: 'Koncerty o północnym słońcu' },
    description: {
      en: 'Sol Avery and the Tideline Orchestra play until it gets dark. It doesn’t.',
      pl: 'Sol Avery i Tideline Orchestra grają, aż się ściemni. Nie ściemni się.',
    },
    genres: ['Music'],
    moods: ['Relaxing', 'Inspiring'],
    access: 'everyone',
    startsIn: 26,
  },
  {
    id: 'lantern-awards',
    type: 'LIVE_EVENT',
    name: { en: 'The Lantern Awards', pl: 'Gala Złotych Lampionów' },
    description: {
      en: 'The year’s best films, the year’s longest speeches. Who is nominated: {origin}/static/pages/awards',
      pl: 'Najlepsze filmy roku i najdłuższe podziękowania roku. Nominacje: {origin}/static/pages/awards',
    },
    genres: ['Drama'],
    access: 'premium',
    startsIn: 75,
  },
  {
    id: 'orbit-news',
    type: 'LIVE_CHANNEL',
    name: { en: 'Orbit News', pl: 'Orbita Info' },
    description: { en: 'The world, on the hour.', pl: 'Świat o pełnej godzinie.' },
    genres: ['News'],
    access: 'everyone',
  },
  {
    id: 'reef-tv',
    type: 'LIVE_CHANNEL',
    name: { en: 'Reef', pl: 'Rafa' },
    description: { en: 'Slow water, day and night.', pl: 'Spokojna woda przez całą dobę.' },
    genres: ['Nature'],
    moods: ['Relaxing'],
    access: 'everyone',
  },
  {
    id: 'pulse-sport',
    type: 'LIVE_CHANNEL',
    name: { en: 'Pulse Sport', pl: 'Puls Sport' },
    description: {
      en: 'Matches, races and the arguments afterwards.',
      pl: 'Mecze, wyścigi i kłótnie po nich.',
    },
    genres: ['Sport'],
  },
  {
    id: 'frequency',
    type: 'LIVE_CHANNEL',
    name: { en: 'Frequency', pl: 'Częstotliwość' },
    description: { en: 'Concerts and clips without chatter.', pl: 'Koncerty i teledyski bez gadania.' },
    genres: ['Music'],
  },
  {
    id: 'hearth',
    type: 'LIVE_CHANNEL',
    name: { en: 'Hearth', pl: 'Palenisko' },
    genres: ['Food'],
    moods: ['Cosy'],
  },
  {
    id: 'kino-parallel',
    type: 'LIVE_CHANNEL',
    name: { en: 'Parallel Cinema', pl: 'Kino Równoległe' },
    description: {
      en: 'Films that you won’t find by accident.',
      pl: 'Filmy, na które nie trafisz przypadkiem.',
    },
    genres: ['Drama'],
    minAge: 13,
    access: 'premium',
  },
];
