/*
 * Loads all faces together, which leaves `prepareFace` nothing to fetch.
 */
import { useFonts as useFontFiles } from 'expo-font';
import { faces } from './faces';
import type { PrepareFace, UseFonts } from './types';

export const useFonts: UseFonts = () => {
  const [loaded, error] = useFontFiles(faces);
  // A failed load also ends the wait, else it would last forever.
  return loaded || error !== null;
};

export const prepareFace: PrepareFace = () => undefined;
