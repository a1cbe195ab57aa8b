import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { StyledInput as StyledInputType } from './types';

/** Ends a text whose last line is still empty, which a browser would leave out. */
const LAST_LINE = '\u200b';

const looks = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1, minWidth: 0, overflow: 'scroll' },
  field: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', color: 'transparent' },
});

/** A browser's field knows one colour: its letters are transparent, and the same text shows through from behind. */
export const StyledInput: StyledInputType = ({ runs, style, ...props }) => {
  const { maxHeight, ...look } = StyleSheet.flatten(style) ?? {};
  return (
    <View style={[looks.box, { maxHeight, scrollbarWidth: 'none' } as object]}>
      <View>
        <Text aria-hidden selectable={false} style={look}>
          {runs.map(({ text, style: own }, index) => (
            <Text key={index} style={{ color: StyleSheet.flatten(own)?.color }}>
              {text}
            </Text>
          ))}
          {LAST_LINE}
        </Text>
        <TextInput
          {...props}
          value={runs.map(({ text }) => text).join('')}
          style={[look, looks.field, { caretColor: look.color } as object]}
        />
      </View>
    </View>
  );
};
