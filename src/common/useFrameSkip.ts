import { useCallback, useState } from 'react';
import type { Frame, FrameType } from './asset';

/** Remembers which kinds of frames the viewer has skipped or closed: none of them is offered again. */
export function useFrameSkip({ setPlayerTime }: { setPlayerTime: (second: number) => void }) {
  const [hiddenTypes, setHiddenTypes] = useState<readonly FrameType[]>([]);

  const onFrameHide = useCallback((type: FrameType) => setHiddenTypes((types) => [...types, type]), []);
  const onFrameSkip = useCallback(
    ({ type, end }: Frame) => {
      setPlayerTime(end);
      onFrameHide(type);
    },
    [setPlayerTime, onFrameHide],
  );
  const shouldHideFrame = useCallback((type: FrameType) => hiddenTypes.includes(type), [hiddenTypes]);

  return { onFrameSkip, shouldHideFrame, onFrameHide };
}
