/*
 * Looks up one page and whether it is outdated; an unknown id gives undefined and false.
 */
import type { PagesState } from './reducer';

export const selectPage =
  (pageUuid: string | undefined) =>
  ({ pages }: { pages: PagesState }) =>
    pageUuid ? pages.pagesData?.[pageUuid] : undefined;

export const selectIsPageOutdated =
  (pageUuid: string) =>
  ({ pages }: { pages: PagesState }) =>
    !!pages.outdated?.includes(pageUuid);
