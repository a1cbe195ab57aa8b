/*
 * Answers from a flag that is read at each call, so a test can flip it at any time.
 */
import type { ScreenReader } from './types';

export const fakeScreenReader = { isOn: false };

export const screenReader: ScreenReader = { isOn: () => fakeScreenReader.isOn };
