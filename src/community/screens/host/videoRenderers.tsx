import { useWindowDimensions } from 'react-native';
import { os } from '@/platform/os';
import { Video } from '@/platform/video';
import { Layout } from '../../client/layout';
import type { CXVideoCarouselCallbackProps, HostRenderers } from '../startup/CXFeedContext';

/** The feed's films play in the app's own video element. */
export const videoRenderers: Required<Pick<HostRenderers, 'videoCallback' | 'videoCarouselCallback'>> = {
  videoCallback: ({ source, onLoad, setLoading, onError, ref: _, ...props }) => (
    <Video
      {...props}
      source={{ uri: source }}
      whenSoundRefused="mute"
      ignoreSilentSwitch={false}
      onLoad={(report) => {
        onLoad?.(report);
        setLoading?.(false);
      }}
      onError={({ error }) => {
        console.warn('Video error:', error.errorString);
        onError?.();
      }}
    />
  ),
  videoCarouselCallback: (props) => <CarouselVideo {...props} />,
};

function CarouselVideo({ source, setProgress, setLoading, onError, ...props }: CXVideoCarouselCallbackProps) {
  const { width, height } = useWindowDimensions();
  return (
    <Video
      {...props}
      source={{ uri: source }}
      resizeMode="contain"
      whenSoundRefused="mute"
      style={{ width, height: os() === 'ios' ? height - Layout.normalize(100) : height }}
      onProgress={setProgress}
      onLoad={() => setLoading?.(false)}
      onError={({ error }) => {
        console.warn('Video Carousel error:', error.errorString);
        onError?.();
      }}
    />
  );
}
