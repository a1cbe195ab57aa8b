/*
 * Gives tests settings that can be changed. `set` writes into the exported object instead of
 * replacing it, so modules that have already imported it see the new values.
 */
import { readSettings } from './readSettings';
import type { BuildSettings } from './types';

const testSettings: BuildSettings = {
  ...readSettings({
    API_BASE_URL: 'http://localhost:8080/api',
    APP_STATIC_URL: 'http://localhost:8080/static',
    WEB_CLIENT_URL: 'http://localhost:8080',
    CORVEX_KEY: 'development',
    CORVEX_URL: 'http://localhost:8080/api/community',
    ENVIRONMENT: 'test',
  }),
  NODE_ENV: 'test',
};

export const buildSettings: BuildSettings = { ...testSettings };

export const fakeBuildSettings = {
  /** The settings that are left out take their usual values again. */
  set(changes: Partial<BuildSettings> = {}) {
    // Later sources win: the usual values wipe out an earlier `set`, then the changes go on top.
    Object.assign(buildSettings, testSettings, changes);
  },
};
