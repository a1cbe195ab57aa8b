import { type BuildSettings, buildSettingNames } from './types';

/** The bundler knows it by itself, however a build was started. */
const NODE_ENV = __DEV__ ? 'development' : 'production';

export function readSettings(given: Record<string, unknown> = {}): BuildSettings {
  const settings: Record<string, unknown> = { NODE_ENV, ...given };
  const entries = buildSettingNames.map((name) => {
    const value = settings[name];
    return [name, typeof value === 'string' ? value : ''];
  });
  return Object.fromEntries(entries);
}
