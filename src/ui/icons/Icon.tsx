import type { StyleProp, ViewStyle } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { type Drawing, drawings, type IconName } from './drawings';

export type { IconName };

interface IconProps {
  name: IconName;
  width?: number;
  height?: number;
  color?: string;
  /** The filled form of a tab's icon. */
  active?: boolean;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
}

/** Lines as heavy as a small icon needs look clumsy in a picture that fills a page. */
const lineWidth = (size: number) => (size > 48 ? 1.25 : 1.75);

export function Icon({
  name,
  width = 24,
  height = width,
  color = '#fff',
  active,
  opacity,
  style,
}: IconProps) {
  const drawing: Drawing = drawings[name];
  const { line, fill } = (active && drawing.active) || drawing;
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      opacity={opacity}
      style={style}
      aria-hidden
    >
      {fill && <Path d={fill} fill={color} fillRule="evenodd" />}
      {line && (
        <Path
          d={line}
          stroke={color}
          strokeWidth={lineWidth(width)}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
    </Svg>
  );
}
