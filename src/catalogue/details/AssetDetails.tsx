/*
 * Lays out a title's details as rows of a label and a value: year, crew, maturity rating and
 * content tags. The local row helper gives each row the same shape, and a row whose data is
 * missing is left out. Crew groups come ready from the caller and keep their order.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { AssetTag } from '@/catalogue/metadata/AssetTag';
import type { Asset } from '@/common/asset';
import type { CrewGroup } from '@/common/groupCrew';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { DETAILS_MARGIN } from './detailsMargin';

interface AssetDetailsProps {
  asset: Asset;
  groupedCast: CrewGroup[];
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    rows: { rowGap: 16, marginVertical: 24, marginHorizontal: DETAILS_MARGIN },
    row: { flexDirection: 'row', columnGap: 20 },
    label: { width: 150, fontSize: 14, lineHeight: 20, color: theme?.colors.white50 },
    value: { flex: 1 },
    text: { fontSize: 14, lineHeight: 20 },
    censorship: { marginVertical: 10 },
  });

/**
 * Lowers the rest as well, since a group without a translation falls back to its raw type:
 * 'DIRECTOR' becomes 'Director'.
 */
const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

export function AssetDetails({ asset, groupedCast }: AssetDetailsProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const { year, censorships, appropriatenessTags } = asset;

  // The label is also the key, which the crew rows need because they come from a map, so labels
  // have to differ within one title.
  const row = (label: string, value: ReactNode) => (
    <View key={label} style={looks.row}>
      <StyledText style={looks.label}>{label}</StyledText>
      <View style={looks.value}>{value}</View>
    </View>
  );

  // The year and the number of tags are turned into booleans first: React Native can't render a
  // bare 0 inside a View. A minimum age of 0 leaves out the sentence about age, but keeps the
  // rating's tag.
  return (
    <View style={looks.rows}>
      {!!year &&
        row(
          t('asset.details.yearOfRelease'),
          <StyledText testID="AssetDetails__YearOfReleaseText" style={looks.text}>
            {year}
          </StyledText>,
        )}
      {groupedCast.map(({ type, members }) =>
        row(
          capitalize(t(`asset.details.${type.toLowerCase()}`, type)),
          members.map(({ name }, index) => (
            <StyledText key={index} style={looks.text}>
              {name.trim()}
            </StyledText>
          )),
        ),
      )}
      {censorships?.name &&
        row(
          t('asset.details.maturityRating'),
          <>
            <AssetTag label={censorships.name} />
            {!!censorships.minAge && (
              <StyledText style={[looks.text, looks.censorship]}>
                {t('asset.details.censorshipText', { minAge: censorships.minAge })}
              </StyledText>
            )}
          </>,
        )}
      {!!appropriatenessTags?.length &&
        row(
          t('asset.details.appropriatenessTags'),
          <StyledText style={looks.text}>
            {appropriatenessTags.map((tag) => t(`moderation.${tag}`, tag)).join(', ')}
          </StyledText>,
        )}
    </View>
  );
}
