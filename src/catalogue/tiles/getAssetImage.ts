import { type Asset, getAssetImageWithType, ImageType } from '@/common/asset';

const sizes: Partial<Record<ImageType, string>> = {
  [ImageType.thumbnail]: '350x197',
  [ImageType.squareLogo]: '512x512',
};

/** The picture in the shape and about the size of a tile. */
export const getAssetImage = (url: string, imageType: ImageType) => `${url}_${sizes[imageType] ?? '237x354'}`;

export function getThumbnail(asset: Asset) {
  const url = getAssetImageWithType(asset, ImageType.thumbnail)?.url;
  return url && getAssetImage(url, ImageType.thumbnail);
}
