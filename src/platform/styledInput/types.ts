import type { ComponentType, Ref } from 'react';
import type { StyleProp, TextInput, TextInputProps, TextStyle } from 'react-native';

export interface TextRun {
  text: string;
  /** In a browser only the colour shows, because the letters must keep their places. */
  style?: StyleProp<TextStyle>;
}

export interface StyledInputProps extends Omit<TextInputProps, 'value' | 'children' | 'style'> {
  /** Together they are the value. */
  runs: readonly TextRun[];
  style?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** A text field that shows parts of its text in looks of their own. With several lines it grows with them. */
export type StyledInput = ComponentType<StyledInputProps>;
