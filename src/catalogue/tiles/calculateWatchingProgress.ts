/** 5430 gives "1h 31m", 1500 gives " 25m"; whoever has begun has watched at least a minute. */
export function calculateWatchingProgress(progress: number) {
  const hours = Math.floor(progress / 3600);
  const minutes = Math.round((progress % 3600) / 60);
  return `${hours > 0 ? `${hours}h` : ''} ${minutes || 1}m`;
}
