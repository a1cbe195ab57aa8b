/*
 * Defines the collections that page rows show, in one record keyed by collection id. Some are
 * picked by hand, and the others are derived from the lists of genres and moods, so a new genre or
 * mood gets its collection without a change here. Links to pages use the ids from pages.ts, which
 * in turn names collections by plain strings and does not import this module; that keeps the two
 * from importing each other in a circle.
 */
import { pageIds } from './pageIds.ts';
import { customPageIds } from './pages.ts';
import { type Genre, genres, type Mood, moods, slugOf, type Text } from './titles.ts';

/** What a search can be narrowed by. */
export interface Filters {
  /**
   * Genres and moods go by their English names, such as Romance or Cosy, not by slug or
   * translation.
   */
  genres?: string[];
  moods?: string[];
  audios?: string[];
  subtitles?: string[];
}

/**
 * Titles and filters may stand together: unhurried lists eight titles and also has the moods Cosy
 * and Relaxing as filters. An entry needs at least one of the two to have any content, though the
 * type doesn't enforce it.
 */
export interface CollectionData {
  title: Text;
  /** Ids, in the order shown. */
  titles?: string[];
  /** What a client that fetches the collection by itself fills it up with. */
  filters?: Filters;
  /** Its heading opens the whole collection or a page; without one it leads nowhere. */
  link?: 'COLLECTION' | { page: string };
  /** Profiles with one of these interests see the row further up. */
  interests?: string[];
}

/**
 * The keys are the ids that rows in pages.ts refer to, and the entries of titles are ids from the
 * title lists. Both are plain strings that the compiler doesn't compare, so a renamed key or title
 * has to be changed in each place by hand. A title may appear in several collections: tidewrack is
 * in fresh, originals and bingeable.
 */
const chosen: Record<string, CollectionData> = {
  trending: {
    title: { en: 'Trending now', pl: 'Teraz na topie' },
    titles: [
      'gravel-saints',
      'house-of-vantar',
      'nobody-leaves-hotel-aurora',
      'meridian-nine',
      'captain-button',
      'moth-hour',
      'halfway-to-tomorrow',
      'keplers-children',
      'counterfeit-summer',
      'the-quiet-algorithm',
      'ottoline-marsh',
      'extra-time',
    ],
    link: 'COLLECTION',
  },
  fresh: {
    title: { en: 'New this week', pl: 'Nowości tygodnia' },
    titles: [
      'eleven-minutes-of-dark',
      'tidewrack',
      'the-long-polar-night',
      'rocket-otters',
      'meridian-nine',
      'supper-club',
      'the-second-moon',
      'chalk',
      'blue-hour-warsaw',
    ],
    link: 'COLLECTION',
  },
  originals: {
    title: { en: 'Only here', pl: 'Tylko u nas' },
    titles: [
      'tidewrack',
      'the-cartographers-daughter',
      'the-botanists',
      'velvet-static',
      'salt-and-thunder',
      'the-understudy',
      'kites-over-mara',
      'queenless',
    ],
    link: { page: customPageIds.originals },
  },
  gripping: {
    title: { en: 'Edge of your seat', pl: 'Na krawędzi fotela' },
    titles: [
      'night-train-to-odra',
      'ninety-storeys',
      'iron-tide',
      'queenless',
      'the-night-archive',
      'salt-and-thunder',
      'the-last-ferry-north',
      'eleven-minutes-of-dark',
      'murder-at-marrow-lake',
    ],
    link: 'COLLECTION',
    interests: ['films'],
  },
  onAir: {
    title: { en: 'Live now', pl: 'Teraz na żywo' },
    titles: [
      'northern-cup-final',
      'orbit-news',
      'reef-tv',
      'pulse-sport',
      'frequency',
      'hearth',
      'kino-parallel',
    ],
    link: { page: pageIds.live },
    interests: ['sport'],
  },
  upcoming: {
    title: { en: 'Worth waiting for', pl: 'Warto poczekać' },
    titles: ['midnight-sun-sessions', 'lantern-awards', 'the-second-moon'],
  },
  unhurried: {
    title: { en: 'Unhurried evenings', pl: 'Spokojne wieczory' },
    titles: [
      'slow-trains',
      'honey-for-the-winter',
      'a-table-for-strangers',
      'wild-meridians',
      'the-botanists',
      'deep-field',
      'ottoline-marsh',
      'breath-held',
    ],
    filters: { moods: ['Cosy', 'Relaxing'] },
    link: 'COLLECTION',
  },
  trueStories: {
    title: { en: 'True stories, well told', pl: 'Prawdziwe historie' },
    titles: [
      'breath-held',
      'deep-field',
      'chalk',
      'wild-meridians',
      'honey-for-the-winter',
      'concrete-gardens',
      'slow-trains',
      'harbour-tapes',
    ],
    link: 'COLLECTION',
    interests: ['documentaries'],
  },
  bingeable: {
    title: { en: 'One more episode', pl: 'Jeszcze jeden odcinek' },
    titles: [
      'return-to-sender',
      'tidewrack',
      'moth-hour',
      'the-botanists',
      'house-of-vantar',
      'extra-time',
      'keplers-children',
      'supper-club',
    ],
    link: { page: pageIds.shows },
    interests: ['series'],
  },
  loveAndLetters: {
    title: { en: 'Love and other time zones', pl: 'Miłość i inne strefy czasowe' },
    titles: ['monsoon-letters', 'halfway-to-tomorrow', 'blue-hour-warsaw', 'the-botanists', 'two-left-shoes'],
    filters: { genres: ['Romance'] },
    link: 'COLLECTION',
  },
  turnItUp: {
    title: { en: 'Turn it up', pl: 'Podgłośnij' },
    titles: ['velvet-static', 'midnight-sun-sessions', 'frequency', 'two-left-shoes', 'ottoline-marsh'],
    link: 'COLLECTION',
    interests: ['music'],
  },
  family: {
    title: { en: 'For the whole sofa', pl: 'Dla całej kanapy' },
    titles: [
      'captain-button',
      'cinder-and-moss',
      'bip',
      'rocket-otters',
      'moon-garden',
      'kites-over-mara',
      'tiny-town',
    ],
    link: { page: pageIds.kids },
    interests: ['family'],
  },
  bedtime: {
    title: { en: 'Before bed', pl: 'Przed snem' },
    titles: ['moon-garden', 'cinder-and-moss', 'slow-trains', 'reef-tv'],
  },
  bigAdventures: {
    title: { en: 'Big adventures', pl: 'Wielkie przygody' },
    titles: [
      'kites-over-mara',
      'captain-button',
      'rocket-otters',
      'the-cartographers-daughter',
      'bip',
      'wild-meridians',
    ],
    link: 'COLLECTION',
  },
  comingSoon: {
    title: { en: 'Coming soon', pl: 'Wkrótce' },
    titles: ['the-second-moon', 'lantern-awards'],
  },
};

/**
 * The keys of genres are the English names and the values the Polish ones. Object.entries widens
 * the keys to string, hence the cast back to Genre. Pages ask for these collections by ids such as
 * genre-science-fiction, so a change to the prefix or to slugOf has to be followed there.
 */
const byGenre = Object.entries(genres).map(([genre, pl]): [string, CollectionData] => [
  `genre-${slugOf(genre)}`,
  { title: { en: genre, pl }, filters: { genres: [genre as Genre] }, link: 'COLLECTION' },
]);

/**
 * A mood named Cosy becomes the title "Cosy evenings"; the Polish name is put in lower case
 * because it follows a colon. These have no link, unlike the genres. The prefixes keep derived ids
 * apart from the chosen ones, which matters because the derived entries are spread last and would
 * replace a chosen entry with the same key.
 */
const byMood = Object.entries(moods).map(([mood, pl]): [string, CollectionData] => [
  `mood-${slugOf(mood)}`,
  {
    title: { en: `${mood} evenings`, pl: `Na wieczór: ${pl.toLowerCase()}` },
    filters: { moods: [mood as Mood] },
  },
]);

/** A collection without titles of its own holds whatever its filters find. */
export const collections: Record<string, CollectionData> = {
  ...chosen,
  ...Object.fromEntries([...byGenre, ...byMood]),
};
