/*
 * Draws a ring filled to a percentage, by laying a circular progress line over the border of a
 * round view.
 */
import { View } from 'react-native';
import { CircularProgress } from '@/ui/common/CircularProgress';
import { useTheme } from '@/ui/theme/useTheme';

interface CircleProgressIndicatorProps {
  percent: number;
  radius?: number;
  /** Of the ring that isn't filled yet. */
  bgColor?: string;
  borderWidth?: number;
}

export function CircleProgressIndicator({
  percent,
  radius = 10,
  bgColor = '#1a1a1a',
  borderWidth = 1,
}: CircleProgressIndicatorProps) {
  const theme = useTheme();
  // The outer diameter, border included: a radius of 11 gives 22. Absolute children are placed
  // from inside the border, so the shift by -borderWidth lays the line exactly over it. A percent
  // of 45 is handed on as 0.45.
  const size = 2 * radius;
  return (
    <View style={{ width: size, height: size, borderRadius: radius, borderWidth, borderColor: bgColor }}>
      <CircularProgress
        size={size}
        strokeWidth={borderWidth}
        color={theme?.colors.base}
        progress={percent / 100}
        styles={{ position: 'absolute', top: -borderWidth, left: -borderWidth }}
      />
    </View>
  );
}
