/** 125 gives "2:05". */
export function secondsToMinutesLabel(seconds: number) {
  // Minutes are neither padded nor split into hours: 3600 gives "60:00".
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
}
