/*
 * A line of facts about an asset is built here: its live kind, rating, genres, year and length, in
 * this order. Each becomes an element or a falsy value, the falsy ones are dropped, and only then
 * are dots put between the rest. The row wraps, and each dot shares a box with the item before it.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { type Asset, AssetType } from '@/common/asset';
import { formatDuration } from '@/common/duration';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { AssetTag } from './AssetTag';

interface TagMetadataProps {
  asset?: Asset;
  showTags?: boolean;
  /** For tags below a title in the middle. */
  isCentred?: boolean;
}

/**
 * Other types have no entry, so they yield undefined and no tag.
 */
const LIVE_KINDS: Partial<Record<AssetType, string>> = {
  [AssetType.LIVE_CHANNEL]: 'Channel',
  [AssetType.LIVE_EVENT]: 'Event',
};

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    box: { marginVertical: 8 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
    centred: { justifyContent: 'center' },
    // The separator stays with the item before it: no line begins with one.
    item: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    text: { fontSize: 13, lineHeight: 25, color: theme?.colors.white70 },
    tag: { alignSelf: 'center', marginRight: 0 },
  });

export function TagMetadata({ asset, showTags = true, isCentred }: TagMetadataProps) {
  const looks = useThemedStyles(styles);
  const { t } = useTranslation();
  // The empty box still takes its margins, 8 above and 8 below, so this space remains without
  // tags.
  if (!showTags || !asset) return <View style={looks.box} />;

  const { type, censorships, genres = [], year, duration } = asset;
  const text = (content: string | number) => <StyledText style={looks.text}>{content}</StyledText>;
  const liveKind = LIVE_KINDS[type];
  // A duration of 0 stays 0 and is filtered out below, so it is never written as a length.
  const length = duration && formatDuration(duration);
  // A genre without a translation is shown as it came, by the second argument of `t`. Filtering
  // has to precede the drawing, as the dots go by position: of two items, index 0 gets a dot (0 <
  // 1) and index 1 none.
  const items = [
    liveKind && text(liveKind),
    censorships?.name && <AssetTag label={censorships.name} extraStyle={looks.tag} />,
    ...genres.map((genre) => text(t(`genre.${genre}`, genre))),
    year && text(year),
    length && text(length),
  ].filter(Boolean);

  return (
    <View style={[looks.box, looks.row, isCentred && looks.centred]}>
      {items.map((item, index) => (
        <View key={index} style={looks.item}>
          {item}
          {index < items.length - 1 && text('•')}
        </View>
      ))}
    </View>
  );
}
