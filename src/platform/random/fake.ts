/*
 * Gives ids that tests can foretell, and real digests made by Node.
 */
import { createHash } from 'node:crypto';
import type { Sha256, Uuid } from './types';

let count = 0;

export const uuid: Uuid = () => {
  count += 1;
  // The first id ends in 000000000001, the next in 000000000002; the count runs on as long as the
  // module stays loaded.
  return `00000000-0000-4000-8000-${String(count).padStart(12, '0')}`;
};

export const sha256: Sha256 = async (text) => createHash('sha256').update(text).digest('hex');
