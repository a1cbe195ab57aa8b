import { stat } from 'node:fs/promises';
import { join, sep } from 'node:path';

/** A page's address may be anything, "/search/%" too. */
function decode(pathname: string) {
  try {
    return decodeURIComponent(pathname);
  } catch {
    return pathname;
  }
}

/** The file below a folder that an address names; nothing when there is none, or when it lies outside. */
export async function findFile(folder: string, pathname: string) {
  const path = join(folder, decode(pathname));
  if (!path.startsWith(folder + sep)) return undefined;
  const stats = await stat(path).catch(() => undefined);
  return stats?.isFile() ? { path, size: stats.size, version: stats.mtimeMs } : undefined;
}
