import { toLocale } from '@/common/toLocale';
import { device } from '@/platform/device';

/** Day and time in the device's language; nothing for a moment that can't be read. */
export function formatStartMoment(moment: string | number) {
  const date = new Date(moment);
  if (Number.isNaN(date.getTime())) return undefined;
  return new Intl.DateTimeFormat(toLocale(device.locale()), {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  }).format(date);
}
