/*
 * Serves what the client needs around the catalogue: settings, languages, menu links, translations
 * and static pages. The data comes from fixed modules, and the handlers pick from it by language,
 * name or profile. The menu is the one answer that is put together here, from the profile's rating
 * and the chosen interests.
 */
import { logo } from '../data/logo.ts';
import { servicePages } from '../data/servicePages.ts';
import {
  appSettings,
  interests,
  languages,
  menuLinks,
  type PageName,
  remoteConfig,
} from '../data/settings.ts';
import { texts } from '../data/texts.ts';
import { languageOf } from '../language.ts';
import { refuse } from '../refuse.ts';
import type { Routes, Viewer } from '../types.ts';

const KIDS = 7;

/** The pages of a profile, its home page first, then what its interests lead to. */
function menuPages({ profile }: Viewer, chosen: string[]): PageName[] {
  // A children's profile gets a fixed menu, whatever interests were sent.
  if (profile?.maturityRating === KIDS) return ['kids', 'shows', 'films'];
  // An unknown interest, or one without a page, adds nothing.
  const preferred = chosen.flatMap((interest) => interests[interest]?.page ?? []);
  // A set keeps the first place of a repeated page: an interest that leads to films gives home,
  // films, shows, live, kids.
  return [...new Set<PageName>(['home', ...preferred, 'films', 'shows', 'live', 'kids'])];
}

export const routes: Routes = {
  'GET /platform-language': () => ({ body: languages }),

  'GET /menu': (request) => {
    const chosen = request.query.get('interests')?.split(',') ?? [];
    return { body: menuLinks(menuPages(request.viewer, chosen), languageOf(request)) };
  },
};

export const publicRoutes: Routes = {
  'GET /settings': (request, { origin }) => ({ body: appSettings(origin, languageOf(request)) }),
  'GET /interests': () => ({ body: Object.keys(interests) }),

  'GET /static/translations/:file': ({ params }) => {
    const dictionary = texts[params.file?.replace('.json', '') ?? ''];
    return dictionary ? { body: dictionary } : refuse(404, 'no_such_language');
  },
  'GET /static/remote-config.json': () => ({ body: remoteConfig }),
  'GET /static/logo.svg': () => ({ body: logo, headers: { 'content-type': 'image/svg+xml' } }),
  'GET /static/pages/:name': ({ params }) => {
    const page = servicePages[params.name ?? ''];
    return page ? { body: page, headers: { 'content-type': 'text/html' } } : refuse(404, 'not_found');
  },
};
