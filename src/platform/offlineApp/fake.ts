/*
 * Does nothing, so tests neither fetch nor cache the app's files.
 */
import type { KeepApp } from './types';

export const keepApp: KeepApp = () => undefined;
