/*
 * Draws the children in a still view, without any animation.
 */
import { View } from 'react-native';
import type { PulseProps } from './types';

export const Pulse = ({ style, children }: PulseProps) => <View style={style}>{children}</View>;
