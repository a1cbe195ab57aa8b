/*
 * Lists what is known of an asset, one labelled row for each kind of detail, and leaves out the
 * rows that have nothing to say. The crew goes through `Authors`, and the rest straight to
 * `DetailsRow`, which translates the values and makes them pressable.
 */
import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import styles from './AssetInfoPanel.module.css';
import { Authors } from './Authors';
import { DetailsRow } from './DetailsRow';

interface AssetInfoPanelProps {
  asset: Asset;
  /**
   * Gets the untranslated value that was pressed. Only crew, moods and genres receive it; the year
   * and the appropriateness tags are drawn as disabled, as are all values when it is absent.
   */
  moveToSearch?: (text: string) => void;
}

export function AssetInfoPanel({ asset, moveToSearch }: AssetInfoPanelProps) {
  const { t } = useTranslation();
  const { crew, year, moods, genres, censorships, appropriatenessTags } = asset;
  // An age of 0 counts as no limit and gets no row, just like a missing one.
  const minAge = censorships?.minAge;
  // The conditions end in `: null` because React draws the number 0: with `year && ...` a year of
  // 0 would show up as text.
  return (
    <div className={styles.wrapper}>
      <Authors authors={crew} moveToSearch={moveToSearch} />
      {year ? <DetailsRow label={t('asset.details.yearOfRelease')} values={[String(year)]} /> : null}
      {moods?.length ? (
        <DetailsRow
          label={t('asset.details.mood')}
          values={moods}
          valueTranslationKey="mood"
          onClick={moveToSearch}
        />
      ) : null}
      {genres?.length ? (
        <DetailsRow
          label={t('asset.details.genres')}
          values={genres}
          valueTranslationKey="genre"
          onClick={moveToSearch}
        />
      ) : null}
      {minAge ? (
        <DetailsRow label={t('asset.details.maturityRating')}>
          <div className={styles.maturityRatingWrapper}>
            <span className={styles.ageLabel}>PG-{minAge}</span>
            <span className={styles.value}>{t('asset.details.censorshipText', { minAge })}</span>
          </div>
        </DetailsRow>
      ) : null}
      {appropriatenessTags?.length ? (
        <DetailsRow label="" values={appropriatenessTags} valueTranslationKey="moderation" />
      ) : null}
    </div>
  );
}
