/*
 * Supplies the two functions with which the feed draws a film, one for posts and one for the
 * carousel. Both end in CommunityVideo, which wraps the app's Video, translates its callbacks and
 * steps aside while the app's player is open.
 */
import { use, useEffect, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { PlayerPresenceContext } from '@/core/presence/playerPresence';
import { os } from '@/platform/os';
import { Video } from '@/platform/video';
import type { VideoProps } from '@/platform/video/types';
import { Layout } from '../../client/layout';
import type {
  CXVideoCallbackProps,
  CXVideoCarouselCallbackProps,
  HostRenderers,
} from '../startup/CXFeedContext';

/** The feed's films play in the app's own video element. */
export const videoRenderers: Required<Pick<HostRenderers, 'videoCallback' | 'videoCarouselCallback'>> = {
  // `ref` is taken out so that it isn't handed on with the other props.
  videoCallback: ({ ref: _, ...props }) => <CommunityVideo name="Video" {...props} />,
  videoCarouselCallback: (props) => <CarouselVideo {...props} />,
};

type CommunityVideoProps = Pick<CXVideoCallbackProps, 'source' | 'setLoading' | 'onLoad' | 'onError'> &
  Omit<VideoProps, 'source' | 'onLoad' | 'onError'> & {
    /** What the console calls it. */
    name: string;
  };

/**
 * Gone while the player is open: with another film beside it, Android's small window ends the app. Afterwards it goes
 * on where it was.
 */
function CommunityVideo({
  name,
  source,
  setLoading,
  onLoad,
  onError,
  onProgress,
  ...props
}: CommunityVideoProps) {
  const { isActive: isPlayerOpen } = use(PlayerPresenceContext);
  // A ref and not state: progress comes often and needs no render. It outlives the Video, which is
  // unmounted while the player is open, and so gives the next one its `startAt`.
  const position = useRef<number>(undefined);

  useEffect(() => {
    // The film that comes back has to load anew, so the loading sign is set now and taken away by
    // onLoad.
    if (isPlayerOpen) setLoading?.(true);
  }, [isPlayerOpen, setLoading]);

  // Stands below the hooks, which must run at every render. The component itself stays mounted, or
  // the position would be lost.
  if (isPlayerOpen) return null;
  return (
    <Video
      {...props}
      source={{ uri: source }}
      startAt={position.current}
      whenSoundRefused="mute"
      obeysSilentSwitch
      onLoad={(report) => {
        onLoad?.(report);
        setLoading?.(false);
      }}
      onProgress={(progress) => {
        position.current = progress.currentTime;
        onProgress?.(progress);
      }}
      onError={({ error }) => {
        console.warn(`${name} error:`, error.errorString);
        onError?.();
      }}
    />
  );
}

function CarouselVideo({ setProgress, ...props }: CXVideoCarouselCallbackProps) {
  // Follows turns of the device: the film takes the full window, less a scaled strip of its height
  // on iOS. These sizes stand after the spread props and therefore win over them.
  const { width, height } = useWindowDimensions();
  return (
    <CommunityVideo
      name="Video Carousel"
      {...props}
      resizeMode="contain"
      style={{ width, height: os() === 'ios' ? height - Layout.normalize(100) : height }}
      onProgress={setProgress}
    />
  );
}
