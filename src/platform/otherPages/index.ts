import type { OtherPages } from './types';

/** A phone has none. */
export const otherPages: OtherPages = {
  beginWork: () => () => {},
  async endOfWork() {},
};
