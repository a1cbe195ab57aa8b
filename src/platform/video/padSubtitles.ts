import { PixelRatio } from 'react-native';
import type { VideoProps } from './types';

interface Size {
  width: number;
  height: number;
}

interface Surroundings {
  view?: Size;
  /** Android leaves out what it doesn't know. */
  picture?: Partial<Size>;
  resizeMode: VideoProps['resizeMode'];
  /** Points above the view's lower edge. */
  bottom?: number;
}

/**
 * Android writes subtitles onto the picture, which may reach beyond the view or end within it, and takes the room
 * around them in pixels. An iPhone places them by itself.
 */
export function padSubtitles({ view, picture, resizeMode, bottom = 0 }: Surroundings) {
  const { x, y } = findOverhang(view, picture, resizeMode);
  const toRoom = (points: number) => PixelRatio.getPixelSizeForLayoutSize(Math.max(0, points));
  return {
    paddingTop: toRoom(y),
    paddingBottom: toRoom(y + bottom),
    paddingLeft: toRoom(x),
    paddingRight: toRoom(x),
  };
}

/** How far the picture reaches beyond each edge of the view; below zero where it doesn't reach it. */
function findOverhang(view?: Size, { width, height }: Partial<Size> = {}, resizeMode?: string) {
  if (!view || !width || !height || resizeMode === 'stretch') return { x: 0, y: 0 };
  const scales = [view.width / width, view.height / height] as const;
  const scale = resizeMode === 'cover' ? Math.max(...scales) : Math.min(...scales);
  return { x: (width * scale - view.width) / 2, y: (height * scale - view.height) / 2 };
}
