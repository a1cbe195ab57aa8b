/*
 * Lays out the catalogue pages as rows from top to bottom, keyed by page id. A row names its
 * content by collection id or by title ids, and the content itself is defined elsewhere. Most
 * pages are written out by hand, while the rows of the page called Everything are computed from
 * the genres and moods.
 */
import { AssetType, PageComponentType } from '../../src/common/asset.ts';
import { pageIds } from './pageIds.ts';
import { genres, moods, slugOf, type Text } from './titles.ts';

const {
  BILLBOARD,
  CAROUSEL,
  CONTINUE_WATCHING,
  FEATURED_ASSET,
  JUMBOTRON,
  LANDSCAPE_CAROUSEL,
  LARGE_PORTRAIT_CAROUSEL,
  PORTRAIT_EXPANDABLE_CAROUSEL,
  RECOMMENDATION,
  SKYSCRAPER_CAROUSEL,
  SQUARE_CAROUSEL,
} = PageComponentType;

/**
 * A row has a collection or titles, or neither: CONTINUE_WATCHING names nothing, because its
 * content depends on who is watching.
 */
export interface Row {
  type: PageComponentType;
  collection?: string;
  /** Several titles: the first one that the viewer may come across is shown. */
  titles?: string[];
}

/**
 * Without fixedRows a page sets no number of rows to hold in place; of the pages below, only home
 * does.
 */
export interface PageData {
  title: Text;
  /** Set, it makes the page's header offer sorting and filters. */
  assetType?: AssetType;
  /** Rows of more interest to a profile move up to right below the first ones. */
  fixedRows?: number;
  rows: Row[];
}

/** Reached from the headings of rows, not from the menu. */
export const customPageIds = {
  originals: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a11',
  /** As many rows as a long evening; scrolling is measured on it. */
  everything: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a12',
} as const;

/**
 * The plain carousel takes every other place, so that two special kinds never follow each other,
 * not even where the list starts again.
 */
const carouselKinds = [
  CAROUSEL,
  LANDSCAPE_CAROUSEL,
  CAROUSEL,
  SKYSCRAPER_CAROUSEL,
  CAROUSEL,
  SQUARE_CAROUSEL,
];

/**
 * The ids have to be built just as collections.ts builds them. Kinds repeat every six rows: index
 * 1 is a landscape carousel, index 5 a square one, and index 6 is back at the first. The remainder
 * always lies within the list, so the fallback only satisfies the type checker.
 */
const everything: Row[] = [
  ...Object.keys(genres).map((genre) => `genre-${slugOf(genre)}`),
  ...Object.keys(moods).map((mood) => `mood-${slugOf(mood)}`),
  'trending',
  'fresh',
  'originals',
  'bingeable',
].map((collection, index) => ({ type: carouselKinds[index % carouselKinds.length] ?? CAROUSEL, collection }));

/**
 * Where a row lists two titles, the second is from familyTitles, so a kids profile that may not
 * see the first still gets something: on the home page captain-button can stand in for
 * the-last-ferry-north. On that page the first four rows, down to fresh, keep their places, and a
 * row such as gripping can move up to right below them for a profile interested in films.
 * Collection ids are not checked by the compiler, so each must match a key in collections.ts.
 */
export const pages: Record<string, PageData> = {
  [pageIds.home]: {
    title: { en: 'Home', pl: 'Start' },
    fixedRows: 4,
    rows: [
      { type: JUMBOTRON, titles: ['the-last-ferry-north', 'captain-button'] },
      { type: CONTINUE_WATCHING },
      { type: CAROUSEL, collection: 'trending' },
      { type: LANDSCAPE_CAROUSEL, collection: 'fresh' },
      { type: BILLBOARD, titles: ['meridian-nine', 'cinder-and-moss'] },
      { type: SKYSCRAPER_CAROUSEL, collection: 'originals' },
      { type: CAROUSEL, collection: 'gripping' },
      { type: SQUARE_CAROUSEL, collection: 'onAir' },
      { type: FEATURED_ASSET, titles: ['house-of-vantar', 'moon-garden'] },
      { type: CAROUSEL, collection: 'unhurried' },
      { type: RECOMMENDATION, collection: 'fresh' },
      { type: LANDSCAPE_CAROUSEL, collection: 'bingeable' },
      { type: CAROUSEL, collection: 'trueStories' },
      { type: CAROUSEL, collection: 'loveAndLetters' },
      { type: SQUARE_CAROUSEL, collection: 'turnItUp' },
      { type: CAROUSEL, collection: 'family' },
      { type: LANDSCAPE_CAROUSEL, collection: 'upcoming' },
    ],
  },
  [pageIds.films]: {
    title: { en: 'Films', pl: 'Filmy' },
    assetType: AssetType.MOVIE,
    rows: [
      { type: JUMBOTRON, titles: ['gravel-saints', 'cinder-and-moss'] },
      { type: CAROUSEL, collection: 'gripping' },
      { type: LANDSCAPE_CAROUSEL, collection: 'loveAndLetters' },
      { type: LARGE_PORTRAIT_CAROUSEL, collection: 'trending' },
      { type: SKYSCRAPER_CAROUSEL, collection: 'genre-drama' },
      { type: CAROUSEL, collection: 'genre-comedy' },
      { type: CAROUSEL, collection: 'genre-science-fiction' },
      { type: FEATURED_ASSET, titles: ['the-second-moon', 'bip'] },
      { type: CAROUSEL, collection: 'genre-documentary' },
    ],
  },
  [pageIds.shows]: {
    title: { en: 'Shows', pl: 'Seriale' },
    assetType: AssetType.SHOW,
    rows: [
      { type: JUMBOTRON, titles: ['tidewrack', 'rocket-otters'] },
      { type: CONTINUE_WATCHING },
      { type: CAROUSEL, collection: 'bingeable' },
      { type: PORTRAIT_EXPANDABLE_CAROUSEL, collection: 'originals' },
      { type: LANDSCAPE_CAROUSEL, collection: 'unhurried' },
      { type: SQUARE_CAROUSEL, collection: 'family' },
      { type: CAROUSEL, collection: 'originals' },
    ],
  },
  [pageIds.live]: {
    title: { en: 'Live', pl: 'Na żywo' },
    rows: [
      { type: JUMBOTRON, titles: ['northern-cup-final'] },
      { type: SQUARE_CAROUSEL, collection: 'onAir' },
      { type: LANDSCAPE_CAROUSEL, collection: 'upcoming' },
      { type: CAROUSEL, collection: 'genre-sport' },
      { type: CAROUSEL, collection: 'turnItUp' },
      { type: CAROUSEL, collection: 'genre-nature' },
    ],
  },
  [pageIds.kids]: {
    title: { en: 'Kids', pl: 'Dla dzieci' },
    rows: [
      { type: JUMBOTRON, titles: ['captain-button'] },
      { type: CAROUSEL, collection: 'family' },
      { type: LANDSCAPE_CAROUSEL, collection: 'bedtime' },
      { type: SQUARE_CAROUSEL, collection: 'genre-animation' },
      { type: CAROUSEL, collection: 'bigAdventures' },
      { type: SKYSCRAPER_CAROUSEL, collection: 'family' },
    ],
  },
  [customPageIds.originals]: {
    title: { en: 'Only here', pl: 'Tylko u nas' },
    rows: [
      { type: SKYSCRAPER_CAROUSEL, collection: 'originals' },
      { type: LANDSCAPE_CAROUSEL, collection: 'fresh' },
      { type: CAROUSEL, collection: 'comingSoon' },
    ],
  },
  [customPageIds.everything]: { title: { en: 'Everything', pl: 'Wszystko' }, rows: everything },
};
