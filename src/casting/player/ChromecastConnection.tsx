import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { DeviceSelectorModal } from './DeviceSelectorModal';
import { useChromecastConnection } from './useChromecastConnection';

/** Stays when the sheet closes: a film that is on its way still has to arrive. */
export function ChromecastConnection() {
  const { setChromecastDeviceSelectorModalVisibility: setIsChoosing } = useVideoPlayerContext();
  const isChoosing = useVideoPlayerState(
    ({ modalsVisibility }) => modalsVisibility.chromecastDeviceSelectorModalVisibility,
  );
  const connection = useChromecastConnection({ onConnectionSuccess: () => setIsChoosing(false) });
  return isChoosing && <DeviceSelectorModal {...connection} />;
}
