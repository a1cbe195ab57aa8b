import { type Frame, FrameType } from '@/common/asset';

export function getActiveFrame(frames?: Frame[], second?: number) {
  if (second === undefined) return undefined;
  const time = Math.round(second);
  return frames?.find(({ start, end }) => start <= time && time < end);
}

/** Seconds before the end of a film. */
const LAST_MOMENTS = 2;

/** Credits that reach into a film's last moments don't end with it: what they offer stays. */
export const withLastingCredits = (frames: Frame[] | undefined, duration: number) =>
  frames?.map((frame) => {
    const isLasting = frame.type === FrameType.CAPTIONS && frame.end >= duration - LAST_MOMENTS;
    return isLasting ? { ...frame, end: Number.POSITIVE_INFINITY } : frame;
  });
