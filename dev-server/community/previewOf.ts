import { findEntry, rootOf } from '../catalogue/entries.ts';
import { sites } from './seed/sites.ts';

/** What a card shows of an address, from what is known here: nothing is fetched. */
export function previewOf(url: string) {
  const [, id] = url.match(/^\/(?:movie|tv-show|live)\/[^/]*\/([^/?#]+)/) ?? [];
  const entry = id && findEntry(decodeURIComponent(id));
  if (entry) {
    const { name, description } = rootOf(entry).title;
    const image = `/images/en/${entry.id}/thumbnail_640x360`;
    return { title: name.en, description: description?.en ?? '', url, image };
  }
  const title = URL.canParse(url) ? new URL(url).host : 'Lanterna';
  return { title, description: '', image: '', ...sites[url], url };
}
