/*
 * Draws a heading over a list of tiles made from the titles that the search view hands in. The
 * heading stands outside SearchOutcome and so stays whatever the search comes to, while the list
 * is its child. Reaching the end asks the parent for more, and pressing a tile hands the parent
 * its asset.
 */
import { useTranslation } from 'react-i18next';
import { BottomSearchLoader, END_THRESHOLD } from '@/catalogue/listing/BottomSearchLoader';
import { SearchOutcome } from '@/catalogue/listing/SearchOutcome';
import { AssetFlatTile } from '@/catalogue/tiles/AssetFlatTile';
import { getThumbnail } from '@/catalogue/tiles/getAssetImage';
import { TileList } from '@/catalogue/tiles/TileList';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import { StyledText } from '@/ui/theme/StyledText';
import type { SearchListProps } from './SearchResults';

/**
 * Lacks the side margin, which is known only at render time.
 */
const headingLook = { marginTop: 20, marginBottom: 4, fontSize: 16, lineHeight: 22 } as const;

/** What the search offers before anything is searched for. */
export function PopularTitles({ search, data, onTilePress, onLoadMore }: SearchListProps) {
  const { t } = useTranslation();
  // SearchInput takes its side margin from the same hook, so the heading lines up with the field
  // above it.
  const { margin } = useGridLayout();
  return (
    <>
      <StyledText
        accessibilityRole="header"
        weight="bold"
        style={[headingLook, { marginHorizontal: margin }]}
        testID="Search__PopularTitlesText"
      >
        {t('asset.popularTitles')}
      </StyledText>
      <SearchOutcome isList search={search} hasResults={data.length > 0}>
        <TileList
          accessibilityLabel="Popular title list"
          data={data}
          keyboardDismissMode="on-drag"
          keyExtractor={({ id }) => id}
          ListFooterComponent={<BottomSearchLoader search={search} />}
          onEndReached={onLoadMore}
          onEndReachedThreshold={END_THRESHOLD}
          renderItem={({ item }) => (
            <AssetFlatTile
              testID="Search__PopularTitle"
              asset={item}
              onTilePress={onTilePress}
              image={getThumbnail(item)}
            />
          )}
        />
      </SearchOutcome>
    </>
  );
}
