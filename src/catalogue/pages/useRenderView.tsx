/*
 * Turns the rows of a page into list items, each with an id, a type and a React element. Rows
 * without a component are left out, so there can be fewer items than loaded rows; PageView passes
 * both counts on, to notice a slice that shows nothing.
 */
import { type ReactElement, useMemo } from 'react';
import { CollectionCarousel } from '@/catalogue/carousels/CollectionCarousel';
import { ContinueWatchingCarousel } from '@/catalogue/carousels/ContinueWatchingCarousel';
import type { Collection } from '@/catalogue/collections/records';
import { Jumbotron } from '@/catalogue/jumbotron/Jumbotron';
import { SkeletonCarousel } from '@/catalogue/tiles/SkeletonCarousel';
import { useTileShape } from '@/catalogue/tiles/tileShapes';
import { type Asset, PageComponentType } from '@/common/asset';
import type { Page, PageComponent } from './records';

interface PageRow {
  id: string;
  type: PageComponentType;
  component: ReactElement;
}

/**
 * A component of its own, because useTileShape is a hook and the element below is created outside
 * any render.
 */
const Placeholder = () => <SkeletonCarousel isLoading tileScale={useTileShape().tileScale ?? 1} />;

const placeholder: PageRow = {
  id: 'PLACEHOLDER',
  type: PageComponentType.CAROUSEL,
  component: <Placeholder />,
};

/** Nothing for empty rows, and for the kinds that phones and tablets don't show. */
function getDynamicComponent({ uuid: id, type, body }: PageComponent) {
  switch (type) {
    case PageComponentType.CAROUSEL:
    case PageComponentType.LANDSCAPE_CAROUSEL:
    case PageComponentType.SKYSCRAPER_CAROUSEL:
    case PageComponentType.SQUARE_CAROUSEL:
      return (body as Collection | undefined)?.assets?.length ? (
        <CollectionCarousel id={id} type={type} collection={body as Collection} />
      ) : undefined;
    // Returned even without half-watched titles, so PageView has to skip this row itself when it
    // looks for the first visible one.
    case PageComponentType.CONTINUE_WATCHING:
      return <ContinueWatchingCarousel id={id} />;
    case PageComponentType.JUMBOTRON:
    case PageComponentType.FEATURED_ASSET:
      // Without a body this gives undefined, and the row is left out.
      return body && <Jumbotron asset={body as Asset} />;
    default:
      return undefined;
  }
}

/** The page's rows, closed by a placeholder while others are to come. */
export function useRenderView(page: Page | undefined, isIncomplete: boolean) {
  const rows = useMemo(
    () =>
      (page?.components.data ?? []).flatMap((row): PageRow[] => {
        const component = getDynamicComponent(row);
        return component ? [{ id: row.uuid, type: row.type, component }] : [];
      }),
    [page],
  );
  // The placeholder goes into a copy. In rows it would be counted as a shown row.
  const components = useMemo(() => (isIncomplete ? [...rows, placeholder] : rows), [rows, isIncomplete]);
  return { rows, components };
}
