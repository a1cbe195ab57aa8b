/*
 * Shows an expandable text at size 16 on a tablet and 13 elsewhere, with `textStyle` laid over
 * that; `ExpandedText` does the cutting.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { useIsTablet } from '@/platform/device';
import { ExpandedText } from './ExpandedText';

interface DescriptionProps {
  content?: string;
  textStyle?: StyleProp<TextStyle>;
}

export const Description = ({ content, textStyle }: DescriptionProps) => (
  <ExpandedText
    text={content}
    textStyle={[{ fontSize: useIsTablet() ? 16 : 13, lineHeight: 23, opacity: 0.7 }, textStyle]}
  />
);
