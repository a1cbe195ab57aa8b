/*
 * Draws an img element that fills a clipped box. The picture starts transparent and turns opaque
 * on load, which the CSS transition makes a fade; the box keeps its place meanwhile.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Picture as PictureType } from './types';

const FADE = 'opacity 180ms';

export const Picture: PictureType = ({
  source,
  contentFit = 'cover',
  contentPosition = 'center',
  accessibilityLabel,
  style,
  testID,
  onLoad,
  onError,
}) => {
  // It stays true after the first load, so a later address in the same view isn't hidden again.
  const [isShown, setIsShown] = useState(false);
  // A numeric source has no address, and the box then stays empty.
  const address = typeof source === 'object' ? source.uri : undefined;
  return (
    <View style={[{ overflow: 'hidden' }, style]} testID={testID}>
      {address && (
        <img
          src={address}
          alt={accessibilityLabel ?? ''}
          draggable={false}
          decoding="async"
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) => {
            // Showing doesn't depend on the caller's `onLoad`, which may be absent.
            setIsShown(true);
            onLoad?.({ width: naturalWidth, height: naturalHeight });
          }}
          onError={onError}
          style={{
            position: 'absolute',
            width: '100%',
            height: '100%',
            objectFit: contentFit,
            objectPosition: contentPosition,
            opacity: isShown ? 1 : 0,
            transition: FADE,
          }}
        />
      )}
    </View>
  );
};
