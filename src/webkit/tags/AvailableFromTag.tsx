/*
 * Shows a calendar icon beside the text that `formatStart` makes of the date, or nothing at all
 * when it gives none.
 */
import { CalendarIcon } from '../icons';
import { formatStart } from './formatStart';
import styles from './tags.module.css';

export function AvailableFromTag({ availableFrom }: { availableFrom?: string | number }) {
  const start = formatStart(availableFrom);
  return start ? (
    <div className={styles.flex}>
      <CalendarIcon className={styles.calendarIcon} />
      <span className={styles.availableFromText}>{start}</span>
    </div>
  ) : null;
}
