/*
 * Draws a ring that fills up to `progress` with an animation. The circle has a single dash as long
 * as its circumference, and one animated value shifts that dash until only the wanted part shows.
 */
import { type ComponentProps, useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, View, type ViewStyle } from 'react-native';
import { Circle, Svg } from '@/platform/svg';

interface CircularProgressProps {
  size: number;
  strokeWidth: number;
  color?: string;
  /** 1 is the whole ring. */
  progress: number;
  styles?: StyleProp<ViewStyle>;
}

/** Animated adds `collapsable`, which a circle hands on to the page, where it means nothing. */
const AnimatedCircle = Animated.createAnimatedComponent(
  ({ collapsable: _, ...props }: ComponentProps<typeof Circle> & { collapsable?: boolean }) => (
    <Circle {...props} />
  ),
);
const STEP_MS = 1000;
/** A circle begins at its right. */
const fromTheTop = { transform: [{ rotate: '-90deg' }] };

export function CircularProgress({
  size,
  strokeWidth,
  color = '#000000',
  progress,
  styles,
}: CircularProgressProps) {
  // Kept across renders, so a new `progress` animates from where the ring stands and not from 0.
  const drawn = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    // A step to 0 or beyond 1 is made at once, so a reset doesn't run backwards for a second.
    const duration = progress > 0 && progress <= 1 ? STEP_MS : 0;
    Animated.timing(drawn, {
      toValue: progress,
      duration,
      easing: Easing.linear,
      useNativeDriver: false,
    }).start();
  }, [progress, drawn]);

  const centre = size / 2;
  // Half of the stroke lies outside the radius, so it is taken off to keep the ring within `size`.
  const radius = (size - strokeWidth) / 2;
  // With `size` 100 and `strokeWidth` 10 the radius is 45 and the circumference about 283; a
  // `progress` of 0.25 leaves an offset of about 212, so a quarter shows.
  const circumference = 2 * Math.PI * radius;
  return (
    <View style={[fromTheTop, styles]} aria-hidden>
      <Svg width={size} height={size}>
        <AnimatedCircle
          cx={centre}
          cy={centre}
          r={radius}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeDasharray={`${circumference} ${circumference}`}
          strokeDashoffset={drawn.interpolate({ inputRange: [0, 1], outputRange: [circumference, 0] })}
        />
      </Svg>
    </View>
  );
}
