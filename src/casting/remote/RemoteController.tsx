import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type ChromecastItem, selectChromecastItem } from '@/casting/castingReducer';
import { useIsOverdue } from '@/common/useIsOverdue';
import { useIsTablet } from '@/platform/device';
import { useIsLandscape } from '@/ui/common/useIsLandscape';
import { CastMediaControls } from './CastMediaControls';
import { FullyRemote } from './FullyRemote';
import { HiddenRemote } from './HiddenRemote';
import type { ChromecastAsset } from './useChromecastAsset';
import { useIsPaying } from './useIsPaying';

/** Milliseconds in which the sheet with the devices has gone. */
const MODAL_CHANGE = 600;

/** Titles whose remote has opened by itself; it does so once, also when the screens are built anew meanwhile. */
const opened = new WeakSet<ChromecastItem>();

/** The bar above the tabs, or the full remote. */
export function RemoteController({ title }: { title: ChromecastAsset }) {
  const { chromecastActiveAsset: asset, chromecastActiveContent: content } = title;
  const frames = title.chromecastActivePlayback?.frames;
  const item = useSelector(selectChromecastItem);
  const { isLandscape } = useIsLandscape();
  const isPaying = useIsPaying();
  const [isMinimalized, setIsMinimalized] = useState(true);
  // It comes as the player closes with that sheet, and an iPhone opens no modal while another one is closing.
  const canOpen = useIsOverdue(true, MODAL_CHANGE);
  const hasAsset = asset !== undefined;
  const isFull = canOpen && !isMinimalized && hasAsset;

  useEffect(() => {
    if (!item || !hasAsset) return setIsMinimalized(true);
    if (opened.has(item)) return;
    opened.add(item);
    setIsMinimalized(false);
  }, [item, hasAsset]);

  const hasRoom = useIsTablet() || !isLandscape;
  return (
    <>
      {asset && <CastMediaControls asset={asset} frames={frames} />}
      {hasRoom && !isPaying && !isFull && (
        <HiddenRemote asset={asset} onPress={() => setIsMinimalized(false)} />
      )}
      {hasRoom && isFull && (
        <FullyRemote
          asset={asset}
          contentType={content?.type}
          frames={frames}
          onRemoteMinimalize={() => setIsMinimalized(true)}
        />
      )}
    </>
  );
}
