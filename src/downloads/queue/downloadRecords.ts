import type { Asset } from '@/common/asset';
import { parseJson } from '@/core/store/parseJson';
import type { DownloadAssetData } from '../actions';

/** What the device keeps with a film and gives back in its lists; records within it are texts of their own. */
export const toVideoJson = ({ asset, root, ...item }: Partial<DownloadAssetData>) =>
  JSON.stringify({ ...item, asset: JSON.stringify(asset), root: root && JSON.stringify(root) });

/** A finished film out of the device's list; nothing for an entry that can't be read. */
export function readDownload(entry: string): DownloadAssetData | undefined {
  const item = parseJson<Record<string, unknown>>(entry);
  const asset = parseJson<Asset>(item?.asset);
  if (!asset?.id) return undefined;
  const root = parseJson<Asset>(item?.root) ?? undefined;
  // A download that was started anew has been kept with the state that it had then.
  const state = { downloaded: true, processing: false, progress: 100, queue: 0 };
  return { ...(item as unknown as DownloadAssetData), asset, root, ...state };
}
