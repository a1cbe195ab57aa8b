/*
 * Collects events in an array for tests to read, under the same names and parameter shapes as the
 * real services get.
 */
import type { ProductEvents } from './types';

/** What was logged, oldest first. */
export const fakeProductEvents: { name: string; params: object }[] = [];

export const productEvents: ProductEvents = {
  // `push` gives the new length, which `void` drops.
  signUp: (method) => void fakeProductEvents.push({ name: 'sign_up', params: { method } }),
  purchase: (items) => void fakeProductEvents.push({ name: 'purchase', params: { items } }),
  log: (name, params) => void fakeProductEvents.push({ name, params }),
};
