/*
 * Draws the suitable downloads as tiles, with the episodes of a show gathered behind one tile, or
 * an empty page when there is nothing to draw.
 */
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { TileList } from '@/catalogue/tiles/TileList';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Icon } from '@/ui/icons/Icon';
import type { DownloadAssetData } from '../actions';
import { selectSuitableDownloads } from '../selectors';
import { DownloadAssetTile } from './DownloadAssetTile';

/**
 * One shared array, so that an undefined list doesn't give a new object at each render.
 */
const NOTHING: DownloadAssetData[] = [];

/**
 * Episodes of one show share the key of their root; a film falls back on its own id.
 */
const rowOf = ({ id, root }: DownloadAssetData) => root?.id || id;

/** A row for each film and one for each show, which is there as soon as one of its episodes is on its way. */
export function DownloadList() {
  const { t } = useTranslation();
  const items = useSelector(selectSuitableDownloads) ?? NOTHING;
  // Keeps the first item of each key. Episodes e1 and e2 of one show and a film f give the rows e1
  // and f, and the count for e1 is 2.
  const rows = items.filter((item) => item === items.find((other) => rowOf(other) === rowOf(item)));

  if (!rows.length) {
    return (
      <EmptyPage
        icon={<Icon name="Download" width={72} opacity={0.6} />}
        title={t('downloads.empty.heading')}
        description={t('downloads.empty.description')}
      />
    );
  }
  return (
    <TileList
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <DownloadAssetTile
          downloadAssetData={item}
          isShow={!!item.root?.id}
          downloadedEpisodesCount={
            item.root?.id ? items.filter(({ root }) => root?.id === item.root?.id).length : undefined
          }
        />
      )}
    />
  );
}
