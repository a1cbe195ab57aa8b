/*
 * Records what is shared and answers with a result that a test can set beforehand.
 */
import type { Share, ShareContent, ShareResult } from './types';

export const fakeShare = {
  /** What was shared so far. */
  shared: [] as ShareContent[],
  result: 'shared' as ShareResult,
};

export const share: Share = async (content) => {
  fakeShare.shared.push(content);
  return fakeShare.result;
};
