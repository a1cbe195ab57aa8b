/*
 * Draws an info icon and, after it, the translated note about not being in the region.
 */
import { useTranslation } from 'react-i18next';
import { InfoCircleIcon } from '../icons';
import styles from './RegionNote.module.css';

export function RegionNote() {
  const { t } = useTranslation();
  return (
    <div className={styles.regionNoteWrapper}>
      <InfoCircleIcon className={styles.infoIcon} /> {t('permission.notInRegion')}
    </div>
  );
}
