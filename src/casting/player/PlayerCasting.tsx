/*
 * Reports the cast state to the store and searches for televisions while the player is mounted,
 * then adds the connection part once it is wanted.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { followSession } from '@/casting/followSession';
import { loadPart } from '@/casting/loadPart';
import { useCheckIfChromecastInActiveState } from '@/casting/useCheckIfChromecastInActiveState';
import { selectUserIsAllowedToCast } from '@/core/user/selectors';
import { DeviceSearch } from '@/platform/cast';
import { useVideoPlayerState } from '@/player/state/VideoPlayerContext';

const ChromecastConnection = loadPart(() => import('./ChromecastConnection'), 'ChromecastConnection');

/** Finds televisions while a film is shown; the way there is loaded when somebody wants to take it. */
export function PlayerCasting() {
  const isAllowed = useSelector(selectUserIsAllowedToCast);
  const isCasting = useCheckIfChromecastInActiveState();
  const isChoosing = useVideoPlayerState(
    ({ modalsVisibility }) => modalsVisibility.chromecastDeviceSelectorModalVisibility,
  );
  const [isWanted, setIsWanted] = useState(false);
  // Set while rendering, so React renders again at once. It never goes back to false, which keeps
  // the connection mounted after the sheet closes.
  if (!isWanted && (isChoosing || isCasting)) setIsWanted(true);
  // Stands above the plan check and therefore runs for viewers without casting too.
  useEffect(followSession, []);

  if (!isAllowed) return null;
  return (
    <>
      <DeviceSearch isChoosing={isChoosing} />
      {isWanted && <ChromecastConnection />}
    </>
  );
}
