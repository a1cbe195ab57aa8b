/*
 * Draws plain React Native text, which reports its lines itself.
 */
import { Text } from 'react-native';
import type { LinedTextProps } from './types';

export const LinedText = (props: LinedTextProps) => <Text {...props} />;
