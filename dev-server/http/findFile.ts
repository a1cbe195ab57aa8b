import { stat } from 'node:fs/promises';
import { join, sep } from 'node:path';

/** The file below a folder that an address names; nothing when there is none, or when it lies outside. */
export async function findFile(folder: string, pathname: string) {
  const path = join(folder, decodeURIComponent(pathname));
  if (!path.startsWith(folder + sep)) return undefined;
  const stats = await stat(path).catch(() => undefined);
  return stats?.isFile() ? { path, size: stats.size, version: stats.mtimeMs } : undefined;
}
