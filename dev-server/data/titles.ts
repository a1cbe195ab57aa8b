import type { AssetType } from '../../src/common/asset.ts';

export type Language = 'en' | 'pl';
export type Text = Record<Language, string>;

export const genres = {
  Adventure: 'Przygodowe',
  Animation: 'Animacja',
  Comedy: 'Komedia',
  Crime: 'Kryminał',
  Documentary: 'Dokument',
  Drama: 'Dramat',
  Family: 'Familijne',
  Fantasy: 'Fantasy',
  Food: 'Kulinaria',
  Horror: 'Horror',
  Music: 'Muzyka',
  Nature: 'Przyroda',
  News: 'Wiadomości',
  Romance: 'Romans',
  'Science fiction': 'Science fiction',
  Sport: 'Sport',
  Thriller: 'Thriller',
} as const;
export type Genre = keyof typeof genres;

export const moods = {
  Cosy: 'Przytulne',
  Dark: 'Mroczne',
  Epic: 'Epickie',
  Funny: 'Zabawne',
  Heartwarming: 'Ciepłe',
  Inspiring: 'Inspirujące',
  Relaxing: 'Odprężające',
  Tense: 'Pełne napięcia',
  'Thought-provoking': 'Skłaniające do myślenia',
} as const;
export type Mood = keyof typeof moods;

export type Role = 'DIRECTOR' | 'CAST' | 'WRITERS' | 'MUSIC' | 'PRODUCER' | 'STUDIO';

/** What it takes to watch: nothing, a plan, or a plan that allows Full HD. */
export type Access = 'everyone' | 'plan' | 'premium';

export interface Title {
  id: string;
  type: AssetType;
  name: Text;
  description?: Text;
  year?: number;
  genres: Genre[];
  moods?: Mood[];
  /** Names separated by commas. */
  crew?: Partial<Record<Role, string>>;
  minAge?: 7 | 13 | 16 | 18;
  advice?: string[];
  /** 'plan' when absent. */
  access?: Access;
  /** Countries where it may be shown; everywhere when absent. */
  countries?: string[];
  /** English with Polish subtitles when absent. */
  audio?: string[];
  subtitles?: string[];
  /** One of the films that there are, when a certain one fits best. */
  stream?: 'city' | 'lighthouse' | 'nightTrain';
  /** There is a trailer at most. */
  comingSoon?: boolean;
  trailer?: boolean;
  seasons?: Season[];
  /** Live events: hours from the server's start; channels are always on air. */
  startsIn?: number;
  /** A title whose pictures were never delivered, or whose address leads nowhere. */
  pictures?: 'none' | 'broken';
  /** Always refused with this reason; such a title is reached by its id or its name only. */
  refusal?: string;
}

export interface Season {
  episodes: Episode[];
  trailer?: boolean;
}

export interface Episode {
  name: Text;
  description: Text;
  access?: Access;
}

/** A name as part of an id. */
export const slugOf = (name: string) => name.toLowerCase().replaceAll(' ', '-');
