/*
 * Edits a value in which mentions are encoded, while the field shows them as plain names. Each
 * render parses `inputText` into the plain text and its parts; an edit is matched against these
 * parts and turned back into a value for `onType`. The caller holds the value, so an edit that it
 * doesn't hand back is undone. The last known end of the selection is kept between events, since
 * an edit's text alone doesn't tell where it happened.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput, type TextStyle, View } from 'react-native';
import { StyledInput } from '@/platform/styledInput';
import type { TextRun } from '@/platform/styledInput/types';
import { splitAtLinks } from '../../client/links';
import {
  defaultMentionTextStyle,
  generateValueFromPartsAndChangedText,
  type InputPart,
  parseValue,
} from '../../client/mentions';
import { STYLES, themeColors } from '../../client/theme';
import { CXButton } from './CXButton';
import type { CXInputTextProps } from './props';

const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: 10,
    paddingVertical: 10,
    borderRadius: 10,
  },
  // The browser's own ring takes no notice of a width.
  field: { flexGrow: 1, flexShrink: 1, minWidth: 0, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  button: { borderWidth: 0, backgroundColor: 'transparent' },
});

/** Of links and mentions while one writes: thin letters need a lighter blue on black. */
export const linkColor = () => (STYLES.$IS_DARK_THEME ? '#5eb0ff' : '#007AFF');

/**
 * A part with `data` is a mention and stays one run; other text is split so that only its links
 * are coloured.
 */
const toRuns = ({ text, partType, data }: InputPart): TextRun[] =>
  data
    ? [{ text, style: partType?.textStyle ?? defaultMentionTextStyle }]
    : splitAtLinks(text).map((piece) => ({ ...piece, style: piece.address ? { color: linkColor() } : null }));

/** Shows a value's mentions by name, and gives each edit back as a value. */
export function CXInputText({
  inputText = '',
  onType,
  partTypes = [],
  inputRef,
  inputTextStyle,
  textValueStyle,
  placeholderText,
  placeholderTextColor = themeColors().secondaryText,
  autoCapitalize = 'none',
  multilineField,
  secureText,
  autoFocus,
  rightIcon,
  iconTestID = 'Input__IconButton',
  onSelectionChange,
  ...props
}: CXInputTextProps & { iconTestID?: string }) {
  const field = useRef<TextInput>(null);
  // A ref, since a moving cursor needs no render. It is `undefined` until the first selection
  // event, and `type` then takes the end of the text.
  const cursor = useRef<number>(undefined);
  // The caller gets the same input that `field` holds; the component needs a ref of its own to
  // focus it.
  useImperativeHandle(inputRef, () => field.current as TextInput, []);
  // The input's own `autoFocus` acts on mounting; this also covers a property that turns true
  // later.
  useEffect(() => {
    if (autoFocus) field.current?.focus();
  }, [autoFocus]);

  const { plainText, parts } = parseValue(inputText, partTypes);

  function type(text: string) {
    // The change comes before the new selection. Of a mention that the last letter leaves, nothing stays.
    const end = cursor.current ?? plainText.length;
    const cut =
      text.length < plainText.length &&
      !text.startsWith(plainText.slice(0, end)) &&
      parts.find(({ data, position }) => data && position.end === end);
    onType(
      generateValueFromPartsAndChangedText(
        parts.filter((part) => part !== cut),
        plainText,
        text,
      ),
    );
  }

  // Smaller text makes phone browsers zoom in on focus.
  const look: TextStyle = { color: themeColors().text, fontSize: 16, fontFamily: STYLES.$FONT_TYPES.LIGHT };
  // `props` comes early, so a caller can replace the label but not the entries after it.
  const common = {
    accessibilityLabel: placeholderText,
    ...props,
    ref: field,
    placeholder: placeholderText,
    placeholderTextColor,
    autoCapitalize,
    autoFocus,
    multiline: multilineField,
    secureTextEntry: secureText,
    style: [looks.field, look, textValueStyle],
  };
  // Mentions and multiline fields take the styled input and go through `type`. In a plain field
  // the text is already the value, so `onType` gets it directly. A multiline field without
  // `partTypes` is a single run, so its links aren't coloured.
  return (
    <View style={[looks.row, { backgroundColor: themeColors().background }, inputTextStyle]}>
      {partTypes.length > 0 || multilineField ? (
        <StyledInput
          {...common}
          runs={partTypes.length > 0 ? parts.flatMap(toRuns) : [{ text: inputText }]}
          onChangeText={type}
          onSelectionChange={(event) => {
            // Noted before the caller hears of it, for the next edit to compare with.
            cursor.current = event.nativeEvent.selection.end;
            onSelectionChange?.(event);
          }}
        />
      ) : (
        <TextInput
          {...common}
          value={inputText}
          onChangeText={onType}
          onSelectionChange={onSelectionChange}
        />
      )}
      {rightIcon && (
        <CXButton
          {...rightIcon}
          testID={iconTestID}
          icon={rightIcon.icon ?? {}}
          buttonStyle={[looks.button, rightIcon.buttonStyle]}
        />
      )}
    </View>
  );
}
