import type { ScreenReader } from './types';

/** Browsers tell nobody. */
export const screenReader: ScreenReader = { isOn: () => false };
