import type { KeepApp } from './types';

/** It is installed. */
export const keepApp: KeepApp = () => undefined;
