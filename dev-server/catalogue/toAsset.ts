/*
 * Turns catalogue entries into the asset records that a client reads. `assetMaker` binds the
 * request's viewer and language and the server's clock and origin once, so the functions inside
 * need nothing but an entry. `toListed` makes a flat record out of the entry's rights, contents
 * and images, and `toWhole` builds on it to add the records around it.
 */
import {
  type Asset,
  type AssetContent,
  type AssetImage,
  AssetType,
  ContentType,
  ImageType,
  Watchable,
} from '../../src/common/asset.ts';
import type { Title } from '../data/titles.ts';
import { languageOf } from '../language.ts';
import type { Context, Request } from '../types.ts';
import { type Entry, isLiveEntry, rootOf } from './entries.ts';
import { isInRegion, isOnAir, rightsTo, startOfEvent } from './rights.ts';
import { streamOf } from './streams.ts';

/** A logo of more letters can't be read; without one the client writes the name itself. */
const LONGEST_LOGO = 50;

/**
 * The child picture is left out here because only episodes have one; `imagesOf` puts it in for
 * them.
 */
const imageTypes = Object.values(ImageType).filter((type) => type !== ImageType.child);

/** Pages count in minutes, and a film that takes none would look broken. */
const wholeMinutes = (seconds: number) => Math.ceil(seconds / 60) * 60;

/** Makes asset records as one request sees them: its language, its viewer, the time. */
export function assetMaker(request: Request, { now, origin }: Context) {
  const { viewer } = request;
  const language = languageOf(request);

  const textOf = (text: Title['description']) => text?.[language].replace('{origin}', origin);

  function imagesOf(entry: Entry): AssetImage[] {
    const { id, name, pictures } = entry.title;
    if (pictures === 'none') return [];
    // Broken pictures are still listed, but under a folder named `missing`, whereas a title with
    // none gets an empty list.
    const folder = `${origin}/images/${pictures === 'broken' ? 'missing' : language}`;
    const hasLogo = name[language].length <= LONGEST_LOGO;
    const images = imageTypes
      .filter((type) => hasLogo || (type !== ImageType.logo && type !== ImageType.logoCentred))
      .map((type) => ({ type, url: `${folder}/${id}/${type}` }));
    if (!entry.episode) return images;
    const still = `${folder}/${entry.id}/${ImageType.child}`;
    // An episode shows its own still as thumbnail too; its other pictures are those of the title.
    const own = images.map((image) =>
      image.type === ImageType.thumbnail ? { ...image, url: still } : image,
    );
    return [{ type: ImageType.child, url: still }, ...own];
  }

  function contentsOf(entry: Entry): AssetContent[] {
    const content = (type: ContentType) => {
      const slug = `${entry.id}-${type.toLowerCase()}`;
      return { type, slug, sourceUuid: `source-${slug}`, resourceUuid: `resource-${slug}` };
    };
    // A season has its own trailer and an episode has none; an entry without a season takes the
    // title's.
    const hasTrailer = entry.season ? entry.season.trailer && !entry.episode : entry.title.trailer;
    const trailer = hasTrailer ? [content(ContentType.TRAILER)] : [];
    if (isLiveEntry(entry)) return [content(ContentType.LIVE), ...trailer];
    // Whole series and seasons have nothing to play themselves, so they end up with a trailer at
    // most, as does a film that is still to come.
    const hasMain = (entry.type === AssetType.MOVIE && !entry.title.comingSoon) || entry.episode;
    if (!hasMain) return trailer;
    return [{ ...content(ContentType.MAIN), frames: streamOf(entry).frames }, ...trailer];
  }

  /** Without the records above and below it, as lists carry it. */
  function toListed(entry: Entry): Asset {
    const { title, season, episode } = entry;
    const { watchable } = rightsTo(entry, viewer, now());
    const isPlayedAsFilm = entry.type === AssetType.MOVIE || episode !== undefined;
    const start = startOfEvent(entry, now());
    // A duration of 5401 seconds is given as 5460, which is 91 minutes. An anonymous viewer never
    // gets `planUpgradeRequired`, even when `watchable` says that the plan is what's lacking.
    // `parentId` and `rootId` stay undefined for an entry at the top.
    return {
      id: entry.id,
      type: entry.type,
      name: episode?.name[language] ?? (season ? seasonName(entry.order, language) : title.name[language]),
      administrativeName: episode ? `${title.name.en} ${episode.name.en}` : title.name.en,
      description: textOf(episode?.description ?? title.description),
      duration: isPlayedAsFilm && !title.comingSoon ? wholeMinutes(streamOf(entry).duration) : undefined,
      year: title.year,
      genres: title.genres,
      moods: title.moods ?? [],
      crew: Object.entries(title.crew ?? {}).flatMap(([type, names]) =>
        names.split(', ').map((name) => ({ type, name })),
      ),
      censorships: title.minAge ? { name: `${title.minAge}+`, minAge: title.minAge } : { name: 'All' },
      appropriatenessTags: title.advice ?? [],
      contents: contentsOf(entry),
      images: imagesOf(entry),
      watchable,
      planUpgradeRequired: !viewer.isAnonymous && watchable === Watchable.PLAN_UPGRADE_REQUIRED,
      inRegion: isInRegion(entry, viewer),
      isOfflineAccessEnabled: isPlayedAsFilm && !title.comingSoon,
      availableFrom: start && new Date(start).toISOString(),
      live: isLiveEntry(entry) ? isOnAir(entry, now()) : undefined,
      order: entry.order,
      parentId: entry.parent?.id,
      rootId: entry.parent && rootOf(entry).id,
    };
  }

  // Children are made whole, but the parent and the root are merely listed: a whole parent would
  // make its children again, and this would never end.
  function toWhole(entry: Entry): Asset {
    return {
      ...toListed(entry),
      children: entry.children.map(toWhole),
      parent: entry.parent && toListed(entry.parent),
      root: entry.parent && toListed(rootOf(entry)),
    };
  }

  return { toListed, toWhole };
}

function seasonName(order: number | undefined, language: 'en' | 'pl') {
  return `${language === 'pl' ? 'Sezon' : 'Season'} ${order}`;
}
