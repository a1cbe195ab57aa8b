/*
 * The start of a live asset and a badge for being on air are shown side by side. Without an asset,
 * or with one that isn't of a live type, nothing is drawn, whatever its `live` field says. The two
 * parts don't depend on each other: the date needs a start that `formatStartMoment` can read, the
 * badge an active stream. No timer runs here, so the badge is judged anew only when the component
 * renders again.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { Asset } from '@/common/asset';
import { isAssetLiveType, isLiveStreamActive } from '@/common/live';
import { useIsTablet } from '@/platform/device';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { FONT_SCALE_LIMIT } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { AssetTag } from './AssetTag';
import { formatStartMoment } from './formatStartMoment';

interface LiveMetadataProps {
  asset?: Asset;
  jumbotron?: boolean;
}

/**
 * The styles for `onAir` undo what `AssetTag` sets for itself, namely its border, its right margin
 * and its alignment at the start. The gap of the row does the spacing.
 */
const styles = (theme: AppTheme | undefined, isTablet: boolean) =>
  createStyles({
    box: { paddingVertical: 12 },
    line: { borderTopWidth: 1, borderTopColor: theme?.colors.white10 },
    // On a tablet it stands flush with what is above and below.
    jumbotron: { marginTop: 8, paddingHorizontal: isTablet ? 0 : 16 },
    details: { alignSelf: 'flex-start' },
    // Without a limit phones widen the row for a large date, in place of breaking it.
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, maxWidth: '100%' },
    start: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: 6 },
    date: { flexShrink: 1, fontSize: 13, lineHeight: 20, color: theme?.colors.white60 },
    onAir: { alignSelf: 'center', marginRight: 0, borderWidth: 0, backgroundColor: '#d81f2a' },
    onAirLabel: { ...theme?.fonts.bold, color: theme?.colors.white100 },
  });

export function LiveMetadata({ asset, jumbotron }: LiveMetadataProps) {
  const looks = useThemedStyles(styles, useIsTablet());
  const { t } = useTranslation();
  if (!asset || !isAssetLiveType(asset)) return null;

  // Stays falsy for a missing start and for one that can't be read. An empty string or 0 would
  // come through as it is, hence the `!!start` below: React Native can't draw such a value outside
  // a text.
  const start = asset.availableFrom && formatStartMoment(asset.availableFrom);
  return (
    // Above the badge alone the line would be a stray dash.
    <View
      style={[looks.box, (jumbotron || !!start) && looks.line, jumbotron ? looks.jumbotron : looks.details]}
    >
      <View style={looks.row}>
        {!!start && (
          <View style={looks.start}>
            <Icon name="Calendar" width={16} opacity={0.6} />
            <StyledText maxFontSizeMultiplier={FONT_SCALE_LIMIT} style={looks.date}>
              {start}
            </StyledText>
          </View>
        )}
        {isLiveStreamActive(asset) && (
          <AssetTag
            label={t('asset.live.liveNow')}
            extraStyle={looks.onAir}
            extraLabelStyle={looks.onAirLabel}
          />
        )}
      </View>
    </View>
  );
}
