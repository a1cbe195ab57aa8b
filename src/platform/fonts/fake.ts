/*
 * Reports the fonts as ready at once and fetches nothing.
 */
import type { PrepareFace, UseFonts } from './types';

export const useFonts: UseFonts = () => true;

export const prepareFace: PrepareFace = () => undefined;
