/** Day and time as the browser writes them; nothing for a moment that can't be read. */
export function formatStart(moment: string | number | undefined) {
  const date = new Date(moment || Number.NaN);
  if (Number.isNaN(date.getTime())) return undefined;
  return new Intl.DateTimeFormat(undefined, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: '2-digit',
    minute: '2-digit',
  }).format(date);
}
