/*
 * Shows a picture from an address, with a placeholder while it loads and a substitute when it
 * fails, beneath an area for presses and an optional cancel button. The outcome of loading is kept
 * together with its address, and everything shown is derived from whether that address is still
 * the current one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { Picture } from '@/platform/picture';
import { Pulse } from '@/platform/pulse';
import { CancelButton } from './CancelButton';
import { MissingMedia } from './MissingMedia';
import { OpenArea } from './OpenArea';
import type { CXImageProps } from './props';
import { keepShape, shapeOf } from './shapes';

const looks = StyleSheet.create({
  box: { overflow: 'hidden', maxHeight: 560 },
  filling: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  waiting: { backgroundColor: 'grey' },
});

/** As wide as its surroundings and in the picture's own shape, unless told otherwise. */
export function CXImage({
  imageUrl,
  width,
  height,
  aspectRatio,
  boxFit = 'cover',
  imageStyle,
  boxStyle,
  loaderWidget,
  errorWidget,
  showCancel,
  onCancel,
  cancelButton,
  onShape,
  ...open
}: CXImageProps) {
  // When `imageUrl` changes from A to B, an outcome kept for A no longer matches, so B starts as
  // loading without any reset. An empty address counts as failed at once.
  const [outcome, setOutcome] = useState<{ url: string; isLoaded: boolean }>();
  const { isLoaded } = (outcome?.url === imageUrl && outcome) || {};
  const hasFailed = isLoaded === false || !imageUrl;

  // Forgetting the outcome ends the failed state, which mounts `Picture` again and so starts a new
  // load.
  useRetryOnline(hasFailed, () => setOutcome(undefined));

  // A given `aspectRatio` goes first, then a given `height`, and only without both the picture's
  // own shape. At a width of 360 and a ratio of 0.5 the height would be 720; the limit cuts it to
  // 560, and without `minWidth` the box could shrink to 280.
  const size = {
    width: width ?? '100%',
    // Phones keep the shape at the greatest height, and would make the box narrower.
    minWidth: width ?? '100%',
    height,
    aspectRatio: aspectRatio ?? (height ? undefined : shapeOf(imageUrl)),
  } as const;
  return (
    <View style={[looks.box, size, boxStyle]}>
      {!isLoaded &&
        !hasFailed &&
        (loaderWidget ?? <Pulse between={[0.1, 0.25]} style={[looks.filling, looks.waiting]} />)}
      {hasFailed ? (
        (errorWidget ?? <MissingMedia />)
      ) : (
        <Picture
          source={{ uri: imageUrl }}
          contentFit={boxFit}
          style={[looks.filling, imageStyle]}
          onLoad={(size) => {
            // Kept before the state changes, because the render that follows asks `shapeOf` for
            // this address.
            keepShape(imageUrl, size);
            setOutcome({ url: imageUrl, isLoaded: true });
            onShape?.();
          }}
          onError={() => setOutcome({ url: imageUrl, isLoaded: false })}
        />
      )}
      <OpenArea {...open} />
      {showCancel && <CancelButton {...cancelButton} onCancel={onCancel && (() => onCancel(imageUrl))} />}
    </View>
  );
}
