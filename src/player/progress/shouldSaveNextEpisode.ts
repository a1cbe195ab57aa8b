import { type Frame, FrameType } from '@/common/asset';
import { TIME_BREAK_TILL_FINISHED } from './playerTimes';

interface Position {
  frames?: Frame[];
  /** Seconds. */
  currentTime: number;
  duration?: number;
}

/** Whether a title counts as watched here: in its credits, or close to its end. */
export function shouldSaveNextEpisode({ frames, currentTime, duration }: Position) {
  const credits = frames?.find(({ type }) => type === FrameType.CAPTIONS);
  if (credits && credits.start <= currentTime && currentTime <= credits.end) return true;
  return Boolean(duration) && currentTime >= (duration ?? 0) - TIME_BREAK_TILL_FINISHED;
}
