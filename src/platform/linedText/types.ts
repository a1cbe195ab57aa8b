import type { TextProps } from 'react-native';

/** A text that reports its lines: `onTextLayout` gets at least each one's own text. */
export interface LinedTextProps extends Omit<TextProps, 'onTextLayout'> {
  onTextLayout(event: { nativeEvent: { lines: readonly { text: string }[] } }): void;
}
