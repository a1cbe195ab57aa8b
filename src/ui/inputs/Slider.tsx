/*
 * A horizontal slider moved by finger, mouse, keys or a screen reader. A drag runs from
 * `onSlidingStart` through any number of `onValueChange` calls to one `onSlidingComplete`; a key
 * press or a screen reader's action goes through the same three at once. During a drag the thumb
 * follows the finger, and otherwise the owner's `value`. Positions are computed from the page
 * coordinates of the touch and the measured width of the area.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface SliderProps {
  /**
   * Ignored for drawing while a drag lasts, so an owner whose value keeps moving doesn't pull the
   * thumb away.
   */
  value: number;
  minimumValue?: number;
  maximumValue: number;
  /** How far an arrow key or a screen reader moves it. */
  step: number;
  onSlidingStart?: () => void;
  /**
   * A drag reports fractions as they come; `step` doesn't round them.
   */
  onValueChange?: (value: number) => void;
  /**
   * Gets the last value of the drag, also when the system ends the gesture instead of the finger.
   */
  onSlidingComplete?: (value: number) => void;
  /** What a value is called, for screen readers and above the dragging finger. */
  formatValue: (value: number) => string;
  accessibilityLabel: string;
  /** Of the part behind the thumb and of the one before it; else the theme's. */
  colors?: { filled: string; track: string };
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The part of the browser's key event that is used here.
 */
interface KeyPress {
  key: string;
  preventDefault(): void;
}

const TRACK = 4;
/**
 * Half of it is the thumb's negative left margin, which puts the centre and not the edge on the
 * value.
 */
const THUMB = 14;
const DRAGGED_SCALE = 1.5;
/**
 * Fixed, because centring the bubble over the thumb by a negative margin needs a known width.
 */
const BUBBLE_WIDTH = 84;

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    // Without `touchAction` a browser takes a drag for the way back to the page before.
    area: { justifyContent: 'center', cursor: 'pointer', userSelect: 'none', touchAction: 'none' },
    track: {
      height: TRACK,
      borderRadius: TRACK / 2,
      backgroundColor: theme?.colors.white30,
      overflow: 'hidden',
    },
    filled: { height: TRACK, backgroundColor: theme?.colors.base ?? 'white' },
    thumb: {
      position: 'absolute',
      width: THUMB,
      height: THUMB,
      marginLeft: -THUMB / 2,
      borderRadius: THUMB / 2,
      backgroundColor: 'white',
    },
    dragged: { transform: [{ scale: DRAGGED_SCALE }] },
    bubble: {
      position: 'absolute',
      bottom: '100%',
      width: BUBBLE_WIDTH,
      marginLeft: -BUBBLE_WIDTH / 2,
      paddingVertical: 4,
      borderRadius: 6,
      backgroundColor: theme?.colors.black70,
    },
    bubbleText: { fontSize: 14, lineHeight: 20, textAlign: 'center', fontVariant: ['tabular-nums'] },
  });

/** One for all systems: the ready-made ones know no keys in the browser and have thin thumbs. */
export function Slider({
  value,
  minimumValue = 0,
  maximumValue,
  step,
  onSlidingStart,
  onValueChange,
  onSlidingComplete,
  formatValue,
  accessibilityLabel,
  colors,
  testID,
  style,
}: SliderProps) {
  const looks = useThemedStyles(styles);
  // Where the area lies on the page. It is changed in place, since a new measure needs no render,
  // and the width starts at 1 so that `drag` can't divide by zero before the first layout.
  const area = useRef({ left: 0, width: 1 }).current;
  // The latest dragged value, for `letGo`: a ref has it at once, without waiting for a render.
  const target = useRef(value);
  // Undefined means that nobody is dragging; 0 is a real position, hence the comparisons with
  // `undefined` further down.
  const [draggedTo, setDraggedTo] = useState<number>();

  // Keeps a value within both ends, as a finger may leave the area and a step may overshoot: 98
  // plus a step of 5 becomes 100 when that is the maximum.
  const limit = (next: number) => Math.min(maximumValue, Math.max(minimumValue, next));
  const range = maximumValue - minimumValue;
  const shown = limit(draggedTo ?? value);
  // An empty range, such as a length not yet known, puts the thumb at the start instead of
  // dividing by zero. Such a slider takes no drags either.
  const position = `${range > 0 ? ((shown - minimumValue) / range) * 100 : 0}%` as const;

  // Turns the place of the finger into a value. With a range of 0 to 200 and an area 300 wide that
  // starts at 20, a touch at 95 gives 75 / 300 * 200 = 50, and the thumb stands at 25%.
  const drag = ({ nativeEvent }: GestureResponderEvent) => {
    target.current = limit(minimumValue + ((nativeEvent.pageX - area.left) / area.width) * range);
    setDraggedTo(target.current);
    onValueChange?.(target.current);
  };
  const letGo = () => {
    // From here on the thumb shows `value` again, so it jumps back unless the owner has taken over
    // the new one.
    setDraggedTo(undefined);
    onSlidingComplete?.(target.current);
  };
  // A whole slide in one go, so that owners need no separate handling for keys and screen readers.
  const moveTo = (next: number) => {
    onSlidingStart?.();
    onValueChange?.(limit(next));
    onSlidingComplete?.(limit(next));
  };

  // The types of React Native don't know the browser's keys.
  const keyboard = {
    onKeyDown(press: KeyPress) {
      const places: Record<string, number> = {
        ArrowRight: shown + step,
        ArrowUp: shown + step,
        ArrowLeft: shown - step,
        ArrowDown: shown - step,
        Home: minimumValue,
        End: maximumValue,
      };
      const next = places[press.key];
      // Other keys keep their effect in the browser, such as Tab for leaving the slider.
      if (next === undefined) return;
      // Otherwise the arrows, Home and End would scroll the page as well.
      press.preventDefault();
      moveTo(next);
    },
  };

  return (
    <View
      {...keyboard}
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{
        min: minimumValue,
        max: maximumValue,
        now: Math.round(shown),
        text: formatValue(shown),
      }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        moveTo(shown + (nativeEvent.actionName === 'increment' ? step : -step))
      }
      testID={testID}
      style={[looks.area, style]}
      onLayout={({ nativeEvent }) => {
        area.width = nativeEvent.layout.width;
      }}
      onStartShouldSetResponder={() => range > 0}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        // The page position of the left edge, worked out anew for each drag because the slider may
        // have moved since. The children take no pointer events, so `locationX` counts from the
        // area itself.
        area.left = event.nativeEvent.pageX - event.nativeEvent.locationX;
        onSlidingStart?.();
        // The touch itself already moves the thumb, so a tap without any movement sets a value
        // too.
        drag(event);
      }}
      onResponderMove={drag}
      onResponderRelease={letGo}
      onResponderTerminate={letGo}
    >
      <View style={[looks.track, colors && { backgroundColor: colors.track }]} pointerEvents="none">
        <View style={[looks.filled, { width: position }, colors && { backgroundColor: colors.filled }]} />
      </View>
      <View
        style={[looks.thumb, { left: position }, draggedTo !== undefined && looks.dragged]}
        pointerEvents="none"
      />
      {draggedTo !== undefined && (
        <View style={[looks.bubble, { left: position }]} pointerEvents="none" aria-hidden>
          <StyledText weight="medium" style={looks.bubbleText}>
            {formatValue(shown)}
          </StyledText>
        </View>
      )}
    </View>
  );
}
