/** 5400 gives "1h 30m"; less than half a minute gives an empty text. */
export function formatDuration(seconds: number) {
  const minutes = Math.round(seconds / 60);
  const hours = Math.floor(minutes / 60);
  const rest = minutes - hours * 60;
  return [hours > 0 && `${hours}h`, rest > 0 && `${rest}m`].filter(Boolean).join(' ');
}

/** Not limited to 100: a stored position can lie behind the end. */
export function calculateWatchingPercent({ progress, duration }: { progress: number; duration?: number }) {
  return duration ? Math.floor((progress / duration) * 100) : undefined;
}
