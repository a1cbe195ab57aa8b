import { toLocale } from '@/common/toLocale';
import { i18n } from '@/core/translation/i18n';

const CENTS = 2;

/** The digits that a currency is written with; none for yen, for example. */
function digitsOf(currency: string) {
  try {
    const format = new Intl.NumberFormat('en', { style: 'currency', currency });
    return format.resolvedOptions().maximumFractionDigits ?? CENTS;
  } catch {
    return CENTS; // The backend may sell for a currency of its own.
  }
}

/** "9.90 INR", and "9 INR" for a round sum. */
export function formatMoney(amount: number, currency: string) {
  const digits = digitsOf(currency);
  const number = new Intl.NumberFormat(toLocale(i18n.language), {
    minimumFractionDigits: Number.isInteger(amount) ? 0 : digits,
    maximumFractionDigits: Math.max(CENTS, digits),
  });
  return `${number.format(amount)} ${currency.toUpperCase()}`;
}

/** Sums of the backend are hundredths. */
export const toUnits = (amount: number) => amount / 100;

export function formatPrice({ amount, currency }: { amount?: number; currency?: string } = {}) {
  return amount === undefined || !currency ? '' : formatMoney(toUnits(amount), currency);
}
