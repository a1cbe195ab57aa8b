/*
 * Draws the runs as nested texts inside the field, each in its own style, instead of passing a
 * value.
 */
import { Text, TextInput } from 'react-native';
import type { StyledInput as StyledInputType } from './types';

export const StyledInput: StyledInputType = ({ runs, ...props }) => (
  <TextInput {...props}>
    <Text>
      {runs.map(({ text, style }, index) => (
        <Text key={index} style={style}>
          {text}
        </Text>
      ))}
    </Text>
  </TextInput>
);
