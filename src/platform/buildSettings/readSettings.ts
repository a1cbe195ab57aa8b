import { type BuildSettings, buildSettingNames } from './types';

/** The bundler knows it by itself, however a build was started. */
const NODE_ENV = __DEV__ ? 'development' : 'production';

/** Paths are appended to these, which begin with a "/". */
const bases: readonly string[] = [
  'API_BASE_URL',
  'APP_STATIC_URL',
  'WEB_CLIENT_URL',
  'FIREBASE_DYNAMIC_URL',
  'CORVEX_URL',
  'UPLOAD_URL',
] satisfies (keyof BuildSettings)[];

export function readSettings(given: Record<string, unknown> = {}): BuildSettings {
  if (!given.API_BASE_URL) console.error('The setting API_BASE_URL is missing: there is no backend to ask.');
  const entries = buildSettingNames.map((name) => {
    const value = given[name];
    const text = typeof value === 'string' ? value : '';
    return [name, bases.includes(name) ? text.replace(/\/+$/, '') : text];
  });
  return { ...Object.fromEntries(entries), NODE_ENV };
}
