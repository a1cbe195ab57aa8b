import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** Nothing for what is no date. */
export function formatPlanDate(date?: string) {
  const day = new Date(date ?? '');
  return isValid(day) ? format(day, 'MMMM d, yyyy') : undefined;
}
