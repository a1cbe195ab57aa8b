/*
 * Reloads the page. The promise may resolve before the page is gone, so code after an await can
 * still run.
 */
import type { Restart } from './types';

export const restart: Restart = async () => window.location.reload();
