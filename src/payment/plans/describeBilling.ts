/*
 * Words how often a plan is billed; the count goes into the text only above one, as in 3 with
 * "MONTH".
 */
import type { TFunction } from 'i18next';

/** "Billed monthly", "Billed every 3 months" */
export function describeBilling(t: TFunction, count: number, intervalType: string) {
  const unit = intervalType.toLowerCase();
  return count > 1
    ? t('orderSummary.billed', { count, interval: t(`common.intervals.${unit}`) })
    : t('orderSummary.billedWithInterval', { interval: t(`planSelector.${unit}Interval`).toLowerCase() });
}
