import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { type ChromecastItem, selectChromecastItem } from '@/casting/castingReducer';
import { device } from '@/platform/device';
import { useIsLandscape } from '@/ui/common/useIsLandscape';
import { CastMediaControls } from './CastMediaControls';
import { FullyRemote } from './FullyRemote';
import { HiddenRemote } from './HiddenRemote';
import type { ChromecastAsset } from './useChromecastAsset';
import { useIsPaying } from './useIsPaying';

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

  const hasAsset = asset !== undefined;
  useEffect(() => {
    if (!item || !hasAsset) return setIsMinimalized(true);
    if (opened.has(item)) return;
    opened.add(item);
    setIsMinimalized(false);
  }, [item, hasAsset]);

  const hasRoom = device.isTablet || !isLandscape;
  return (
    <>
      {asset && <CastMediaControls asset={asset} frames={frames} />}
      {hasRoom && !isPaying && (isMinimalized || !asset) && (
        <HiddenRemote asset={asset} onPress={() => setIsMinimalized(false)} />
      )}
      {hasRoom && !isMinimalized && asset && (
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
