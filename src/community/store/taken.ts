/**
 * Which answers a list has taken. They come in any order: a further page counts only for the list that its reader
 * saw, and a late first page never replaces that of a newer request. The numbers are those of the store's actions.
 */
export interface Taken {
  /** When the request of the present first page was made. */
  asked: number;
  /** When that page arrived, or the list was emptied. */
  since: number;
}

export interface Numbered {
  at: number;
  /** Of an answer: when its request was made. */
  asked?: number;
}

export const nothingTaken: Taken = { asked: 0, since: 0 };

export const emptied = ({ at }: Numbered): Taken => ({ asked: at, since: at });
export const replaced = ({ at, asked = at }: Numbered): Taken => ({ asked, since: at });

export const isFurtherPage = (taken: Taken, { asked = 0 }: Numbered) => asked > taken.since;
export const isNewestFirstPage = (taken: Taken, { asked = 0 }: Numbered) => asked > taken.asked;
