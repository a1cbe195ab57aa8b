import { useEffect, useState } from 'react';
import type { Frame } from './asset';
import { hasPreRollAds } from './playlist';

interface FramePosition {
  frames: Frame[];
  /** Seconds; nothing until the player reports a position. */
  playerCurrentTime?: number;
  /** Seconds before a frame's end in which what is shown for it may leave. */
  animationTimeout: number;
}

const holdsPosition = ({ start, end }: Frame, position: number) =>
  position >= Math.min(start, end) && position < Math.max(start, end);

/** The marked stretch (opening titles, recap, credits, advertisements) that is playing. */
export function useCurrentSkipFrame({ frames, playerCurrentTime, animationTimeout }: FramePosition) {
  const [currentFrame, setCurrentFrame] = useState<Frame>();
  const [shouldUnmountCurrentFrame, setShouldUnmountCurrentFrame] = useState(false);

  useEffect(() => {
    if (hasPreRollAds(frames)) setCurrentFrame(frames[0]);
  }, [frames]);

  useEffect(() => {
    if (playerCurrentTime === undefined) return;
    if (currentFrame && animationTimeout && playerCurrentTime + animationTimeout >= currentFrame.end) {
      setShouldUnmountCurrentFrame(true);
    }
    const frame = frames.find((candidate) => holdsPosition(candidate, playerCurrentTime));
    if (frame !== currentFrame) {
      setShouldUnmountCurrentFrame(false);
      setCurrentFrame(frame);
    }
  }, [playerCurrentTime, frames, animationTimeout, currentFrame]);

  return { currentFrame, shouldUnmountCurrentFrame };
}
