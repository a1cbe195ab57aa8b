import { AssetType } from '../../src/common/asset.ts';
import { type FilmStream, streams } from '../data/streams.ts';
import type { Entry } from './entries.ts';

/** Episodes play the film with an opening, a recap and credits; films without one of their own take turns. */
function filmOf({ id, type, title }: Entry) {
  if (title.stream) return title.stream;
  if (type === AssetType.EPISODE) return 'nightTrain';
  return id.length % 2 === 0 ? 'city' : 'nightTrain';
}

export const streamOf = (entry: Entry): FilmStream => streams[filmOf(entry)];

export const trailerOf = (entry: Entry): FilmStream =>
  filmOf(entry) === 'lighthouse' ? streams.lighthouseTrailer : streams.nightTrainTrailer;
