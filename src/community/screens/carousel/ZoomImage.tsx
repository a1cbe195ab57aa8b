/*
 * Lets a picture be enlarged and moved inside a fixed frame. Touches become a Grip, the grip and
 * the present fingers give a new Place, and moveTo passes it through keepInside and writes it to
 * the animated values. The place lives in a ref, so a gesture moves the picture without drawing
 * the component again; only crossing scale 1 changes state and tells the parent.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, View } from 'react-native';
import { useRetryOnline } from '@/core/settings/useRetryOnline';
import { Picture } from '@/platform/picture';
import { CXLoader } from '../../views/kit/CXLoader';
import { MissingMedia } from '../../views/kit/MissingMedia';
import { keepInside, type Place, RESTING } from './zoom';

const DOUBLE_TAP = 300;
const CLOSE = 2.5;

interface ZoomImageProps {
  url: string;
  width: number;
  height: number;
  /** While it is enlarged, swipes move the picture and not the pages. */
  onZoomChange(isEnlarged: boolean): void;
}

interface Grip {
  from: Place;
  x: number;
  y: number;
  /** Between two fingers; nothing with one. */
  distance: number;
}

/**
 * Two fingers are held by the point midway between them, so moving both shifts the picture as one
 * finger would.
 */
function gripOf({ nativeEvent: { touches, pageX, pageY } }: GestureResponderEvent, from: Place): Grip {
  const [one, two] = touches;
  if (!one || !two) return { from, x: pageX, y: pageY, distance: 0 };
  const distance = Math.hypot(one.pageX - two.pageX, one.pageY - two.pageY);
  return { from, x: (one.pageX + two.pageX) / 2, y: (one.pageY + two.pageY) / 2, distance };
}

/** A picture that two fingers or two taps bring closer. */
export function ZoomImage({ url, width, height, onZoomChange }: ZoomImageProps) {
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const hasFailed = status === 'failed';
  // A failed Picture is taken out of the tree, so going back to "loading" mounts a new one, which
  // tries the url again.
  useRetryOnline(hasFailed, () => setStatus('loading'));
  const [isEnlarged, setIsEnlarged] = useState(false);
  const [moves] = useState(() => ({
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const place = useRef(RESTING);
  const frame = useRef({ width, height });
  frame.current = { width, height };

  function moveTo(next: Place) {
    const kept = keepInside(next, frame.current.width, frame.current.height);
    place.current = kept;
    moves.scale.setValue(kept.scale);
    moves.x.setValue(kept.x);
    moves.y.setValue(kept.y);
    // Goes on only when the scale crosses 1, so the parent hears of the change and not of each
    // move.
    if (isEnlarged === kept.scale > 1) return;
    setIsEnlarged(!isEnlarged);
    onZoomChange(!isEnlarged);
  }
  // The responder below is made once and would keep the first moveTo; through the ref it calls the
  // latest, with the present isEnlarged and onZoomChange.
  const move = useRef(moveTo);
  move.current = moveTo;

  // A turned screen has another frame.
  // biome-ignore lint/correctness/useExhaustiveDependencies: width and height, as above
  useEffect(() => move.current(RESTING), [width, height]);

  const [responder] = useState(() => {
    let grip: Grip | undefined;
    let lastTap = 0;
    const isHeld = ({ nativeEvent }: GestureResponderEvent) =>
      nativeEvent.touches.length > 1 || place.current.scale > 1;
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: isHeld,
      // The pages may take over a swipe across a picture that isn't enlarged.
      onPanResponderTerminationRequest: () => place.current.scale === 1,
      onPanResponderGrant(event) {
        grip = gripOf(event, place.current);
      },
      onPanResponderMove(event) {
        const now = gripOf(event, place.current);
        // Another finger came or went.
        if (!grip || !now.distance !== !grip.distance) {
          // Starts anew from the present place: a lone finger and the midpoint of two lie apart,
          // and measuring from the old point would make the picture jump.
          grip = now;
          return;
        }
        const { from } = grip;
        if (!now.distance && from.scale === 1) return;
        // Fingers 100 apart that spread to 150 bring a scale of 1.2 to 1.8. One finger leaves the
        // scale and only moves.
        const scale = from.scale * (now.distance ? now.distance / grip.distance : 1);
        move.current({ scale, x: from.x + now.x - grip.x, y: from.y + now.y - grip.y });
      },
      onPanResponderRelease(_, { dx, dy }) {
        grip = undefined;
        // A longer way is a drag and no tap.
        if (Math.hypot(dx, dy) > 10) return;
        const isDouble = Date.now() - lastTap < DOUBLE_TAP;
        // Back to 0 after a pair, so a third quick tap starts a new pair and doesn't undo the zoom
        // at once.
        lastTap = isDouble ? 0 : Date.now();
        if (isDouble) move.current(place.current.scale > 1 ? RESTING : { ...RESTING, scale: CLOSE });
      },
    });
  });

  return (
    <View
      // Else a browser brings the whole page closer, too.
      style={[
        { width, height, overflow: 'hidden' },
        { touchAction: isEnlarged ? 'none' : 'pan-x' } as object,
      ]}
      {...responder.panHandlers}
    >
      <Animated.View
        style={{
          width,
          height,
          transform: [{ translateX: moves.x }, { translateY: moves.y }, { scale: moves.scale }],
        }}
      >
        {!hasFailed && (
          <Picture
            source={{ uri: url }}
            contentFit="contain"
            style={{ width, height }}
            onLoad={() => setStatus('loaded')}
            onError={() => setStatus('failed')}
          />
        )}
      </Animated.View>
      {hasFailed && <MissingMedia />}
      {status === 'loading' && (
        <View pointerEvents="none" style={{ position: 'absolute', width, height, justifyContent: 'center' }}>
          <CXLoader color="white" />
        </View>
      )}
    </View>
  );
}
