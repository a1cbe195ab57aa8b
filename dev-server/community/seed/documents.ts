/*
 * Holds the words of a few small documents and turns them into PDF files once, when the module is
 * loaded. Each entry of texts goes through create, and the results are kept in documents;
 * seedFiles offers the same bytes again in the form of stored files. Since both come from one run
 * of makePdf, a size read from documents fits the file that seedFiles gives.
 */
import type { StoredFile } from '../../areas/files.ts';
import { makePdf } from './pdf.ts';

/** The pages of what members hand round; the first line of each is its title. */
const texts = {
  'Open-air programme': [
    [
      'Open-air programme',
      'Harbour steps, every Friday at dusk',
      '',
      'First Friday: The Last Ferry North',
      'Second: Monsoon Letters',
      'Third: Velvet Static (with the band)',
      'Fourth: Salt & Thunder',
      'Last: Your choice: we vote here',
    ],
    [
      'Before you come',
      'Bring a blanket. Bring a second blanket.',
      'The last tram leaves at 0:12.',
      'If it rains, we play anyway.',
      'If it storms, we play the one with the storm.',
    ],
  ],
  'Threading a projector': [
    [
      'Threading a projector',
      '1. Breathe.',
      '2. Leave a loop above the gate.',
      '3. Leave a loop below the gate.',
      '4. Check both loops. You forgot one.',
    ],
    ['When it jams', 'Lamp off first. Always.', 'Never pull. The film is older than you.'],
    ['Splicing', 'Cut between the frames, not through the actor.', 'Tape on both sides, no bubbles.'],
  ],
  'Lamp log': [
    ['Lamp log', 'Booth 1: 812 hours', 'Booth 2: 1,204 hours (change it!)', 'Booth 3: new on Monday'],
  ],
  'Running order': [
    [
      'Running order',
      '19:30 Doors',
      '19:55 Lights down',
      '20:00 Short film',
      '20:12 Main film',
      '22:20 Arguments in the foyer',
    ],
  ],
  'Sound check': [
    [
      'Sound check',
      'Left. Right. Centre.',
      'Then the quietest scene of the film, with the doors open.',
      'If you hear the foyer, the foyer hears you.',
    ],
  ],
  'Spare parts': [
    ['Spare parts', '2 belts, 1 lens cap, 4 fuses', '1 screwdriver that nobody may borrow'],
    ['Wish list', 'A chair with a back.'],
  ],
  'Fermented everything': [
    [
      'Fermented everything',
      'As cooked in Supper Club, with less shouting',
      '',
      '1 cabbage',
      '20 g of salt',
      'Patience',
    ],
    ['Day one', 'Slice, salt, press. Say "interesting".'],
    ['Day seven', 'Open the jar outside.'],
  ],
} satisfies Record<string, string[][]>;

interface SharedDocument {
  pages: string[][];
  /**
   * The finished file. seedFiles hands on this very array and no copy, so a change to it would
   * show in both places.
   */
  bytes: Uint8Array;
  /**
   * In bytes, since it is the length of the encoded file.
   */
  size: number;
}

/**
 * Takes and returns a pair of name and value, so that it fits between Object.entries and
 * Object.fromEntries without a wrapper.
 */
const create = ([name, pages]: [string, string[][]]): [string, SharedDocument] => {
  const bytes = makePdf(pages);
  return [name, { pages, bytes, size: bytes.length }];
};

/**
 * Object.fromEntries forgets which keys it was given, so the cast names them again. It holds
 * because create returns each name unchanged.
 */
export const documents = Object.fromEntries(Object.entries<string[][]>(texts).map(create)) as Record<
  keyof typeof texts,
  SharedDocument
>;

/**
 * The keys are the bare names, without ".pdf". Each call makes a new record around the shared
 * bytes.
 */
export const seedFiles = (): Record<string, StoredFile> =>
  Object.fromEntries(
    Object.entries(documents).map(([name, { bytes }]) => [name, { type: 'application/pdf', bytes }]),
  );
