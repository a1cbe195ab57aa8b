/*
 * Draws an episode's picture of the child type, loaded lazily, at the size that the suffix on its
 * address asks for.
 */
import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';
import { Picture } from '../Picture';

interface ThumbnailProps {
  episode: Asset;
  className?: string;
}

/** Without a picture its place stays empty. */
export function Thumbnail({ episode, className }: ThumbnailProps) {
  const url = getAssetImageWithType(episode, ImageType.child)?.url;
  return url ? <Picture src={`${url}_640x360`} alt="thumbnail" loading="lazy" className={className} /> : null;
}
