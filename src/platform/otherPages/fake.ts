import type { OtherPages } from './types';

export const fakeOtherPages = {
  /** Settles when another page has done its work. */
  work: Promise.resolve(),
};

export const otherPages: OtherPages = {
  beginWork: () => () => {},
  endOfWork: () => fakeOtherPages.work,
};
