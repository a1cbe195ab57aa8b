import type { UseFonts } from './types';

export const useFonts: UseFonts = () => true;
