import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { network } from '@/platform/network';
import { Picture } from '@/platform/picture';
import { Pulse } from '@/platform/pulse';
import { MEDIA_FETCH_ERROR } from '../../client/constants';
import { themeColors } from '../../client/theme';
import { CancelButton } from './CancelButton';
import { CXIcon } from './CXIcon';
import { CXText } from './CXText';
import type { CXImageProps } from './props';
import { keepShape, shapeOf } from './shapes';

const looks = StyleSheet.create({
  box: { overflow: 'hidden', maxHeight: 560 },
  filling: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  waiting: { backgroundColor: 'grey' },
  failed: { alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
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
}: CXImageProps) {
  const [outcome, setOutcome] = useState<{ url: string; isLoaded: boolean }>();
  const { isLoaded } = (outcome?.url === imageUrl && outcome) || {};
  const hasFailed = isLoaded === false || !imageUrl;

  useEffect(() => {
    if (!hasFailed) return;
    let wasOffline = false;
    return network.subscribe((connected) => {
      if (connected && wasOffline) setOutcome(undefined);
      wasOffline ||= connected === false;
    });
  }, [hasFailed]);

  const size = {
    width: width ?? '100%',
    height,
    aspectRatio: aspectRatio ?? (height ? undefined : shapeOf(imageUrl)),
  } as const;
  return (
    <View style={[looks.box, size, boxStyle]}>
      {!isLoaded &&
        !hasFailed &&
        (loaderWidget ?? <Pulse between={[0.1, 0.25]} style={[looks.filling, looks.waiting]} />)}
      {hasFailed ? (
        (errorWidget ?? <MissingPicture />)
      ) : (
        <Picture
          source={{ uri: imageUrl }}
          contentFit={boxFit}
          style={[looks.filling, imageStyle]}
          onLoad={(size) => {
            keepShape(imageUrl, size);
            setOutcome({ url: imageUrl, isLoaded: true });
            onShape?.();
          }}
          onError={() => setOutcome({ url: imageUrl, isLoaded: false })}
        />
      )}
      {showCancel && <CancelButton {...cancelButton} onTap={() => onCancel?.(imageUrl)} />}
    </View>
  );
}

function MissingPicture() {
  const { secondaryText, separator } = themeColors();
  return (
    <View style={[looks.filling, looks.failed, { backgroundColor: separator }]}>
      <CXIcon drawing="Warning" color={secondaryText} />
      <CXText selectable={false} textStyle={{ color: secondaryText, textAlign: 'center' }}>
        {MEDIA_FETCH_ERROR}
      </CXText>
    </View>
  );
}
