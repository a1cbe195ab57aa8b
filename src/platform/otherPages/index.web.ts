import type { OtherPages } from './types';

/** A page that closes lets its locks go. Those that came over plain HTTP have none. */
export const otherPages: OtherPages = {
  beginWork(name) {
    let end = () => {};
    const work = new Promise<void>((resolve) => {
      end = resolve;
    });
    navigator.locks?.request(name, { mode: 'shared' }, () => work);
    return end;
  },
  async endOfWork(name) {
    await navigator.locks?.request(name, () => {});
  },
};
