import { type BuildSettings, buildSettingNames } from './types';

export function readSettings(given: Record<string, unknown> = {}): BuildSettings {
  const entries = buildSettingNames.map((name) => [name, typeof given[name] === 'string' ? given[name] : '']);
  return Object.fromEntries(entries);
}
