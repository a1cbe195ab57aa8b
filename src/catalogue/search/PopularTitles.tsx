import { useTranslation } from 'react-i18next';
import { BottomSearchLoader, END_THRESHOLD } from '@/catalogue/listing/BottomSearchLoader';
import { SearchOutcome } from '@/catalogue/listing/SearchOutcome';
import { AssetFlatTile } from '@/catalogue/tiles/AssetFlatTile';
import { getAssetImage } from '@/catalogue/tiles/getAssetImage';
import { useGridLayout } from '@/catalogue/tiles/useGridLayout';
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { StyledText } from '@/ui/theme/StyledText';
import type { SearchListProps } from './SearchResults';

const headingLook = { marginVertical: 20, fontSize: 16, lineHeight: 22 } as const;

function getThumbnail(asset: Asset) {
  const url = getAssetImageWithType(asset, ImageType.thumbnail)?.url;
  return url && getAssetImage(url, ImageType.thumbnail);
}

/** What the search offers before anything is searched for. */
export function PopularTitles({ search, data, onTilePress, onLoadMore }: SearchListProps) {
  const { t } = useTranslation();
  const { margin } = useGridLayout();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();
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
        <FlatListRef
          accessibilityLabel="Popular title list"
          contentContainerStyle={{ gap: 16, paddingHorizontal: margin, paddingBottom: castPadding }}
          data={data}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ id }) => id}
          ListFooterComponent={<BottomSearchLoader search={search} />}
          onEndReached={onLoadMore}
          onEndReachedThreshold={END_THRESHOLD}
          renderItem={({ item }) => (
            <AssetFlatTile asset={item} onTilePress={onTilePress} image={getThumbnail(item)} />
          )}
        />
      </SearchOutcome>
    </>
  );
}
