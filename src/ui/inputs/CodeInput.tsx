/*
 * Draws a code as a row of cells while one transparent text input takes the typing. The owner
 * holds the value: typing and cell presses both go out through `setValue` and come back as
 * `value`, from which the cells are drawn. The component itself keeps only the focus, which
 * decides where the cursor stands. An error pulls the focus back to the input, and a full code
 * lets go of it.
 */
import { useEffect, useId, useRef, useState } from 'react';
import { Pressable, TextInput, type TextInputProps, View } from 'react-native';
import type { CodeInputType } from '@/common/constants';
import { StyledText } from '@/ui/theme/StyledText';
import { useThemedStyles } from '@/ui/theme/useTheme';
import { codeInputLook } from './codeInputLooks';
import { describeInput } from './describeInput';
import { ErrorText } from './ErrorText';

interface CodeInputProps {
  value: string;
  setValue: (value: string) => void;
  /**
   * Also the length at which a code counts as complete: the input then loses its focus.
   */
  cellCount: number;
  error?: string;
  type?: CodeInputType;
  /** Hides the characters: for the PINs of profiles. */
  masked?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  keyboardType?: TextInputProps['keyboardType'];
  autofocus?: boolean;
}

const CURSOR_PERIOD_MS = 3500;

const looks = {
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  cell: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  mask: { fontSize: 26 },
  error: { textAlign: 'center' },
  // The keyboard writes into this text, the viewer sees the cells above it.
  entry: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0, fontSize: 16 },
} as const;

/**
 * The timer lives as long as the component that uses this hook, and its cleanup stops it on
 * unmount.
 */
function useBlinking() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setInterval(() => setIsShown((shown) => !shown), CURSOR_PERIOD_MS);
    return () => clearInterval(timer);
  }, []);
  return isShown;
}

/**
 * A component of its own, so that a blink renders this one character again and not the whole row.
 * It is mounted only in the next empty cell of a focused input.
 */
const Cursor = () => (useBlinking() ? '|' : null);

export function CodeInput({
  value,
  setValue,
  cellCount,
  error,
  type,
  masked,
  testID,
  accessibilityLabel,
  keyboardType = 'numeric',
  autofocus,
}: CodeInputProps) {
  const entry = useRef<TextInput>(null);
  // Shared by the input's description and the error text below, so that the one can point to the
  // other.
  const errorId = useId();
  const [isFocused, setIsFocused] = useState(false);
  const look = useThemedStyles(codeInputLook, type);

  // What is typed after a wrong code begins the next one.
  const isRefused = !!error && value.length >= cellCount;
  // Told apart from a refused code because here the typed characters stay and the viewer goes on
  // from them.
  const isTooShort = !!error && !isRefused;
  // Runs when either flag changes, not on each keystroke. A full code has blurred the input, so an
  // error that arrives afterwards has to bring the focus back.
  useEffect(() => {
    if (isRefused || isTooShort) entry.current?.focus();
  }, [isRefused, isTooShort]);

  // A refused code allows one character more than there are cells, or the input would swallow the
  // next key. With four cells, "1234" and a typed 5 arrive as "12345", and `slice(4)` leaves "5".
  // Deleting from a refused code gives "123", which isn't longer than the cells and is kept as it
  // is.
  const change = (typed: string) => {
    const text = isRefused && typed.length > cellCount ? typed.slice(cellCount) : typed;
    setValue(text);
    if (text.length >= cellCount) entry.current?.blur();
  };

  // Cuts the code before the pressed cell: index 2 of "1234" leaves "12", and the third cell is
  // next. A press beyond the end changes nothing in the value, since `slice` stops at its length,
  // and only brings the focus.
  const pressCell = (index: number) => {
    setValue(value.slice(0, index));
    entry.current?.focus();
  };

  // Each cell takes one share of `cellCount + 1`, so four cells are 20% wide each and the last
  // fifth is left for the gaps. No cell is next once the code is full, because `value.length` then
  // lies past the last index.
  const renderCell = (_: unknown, index: number) => {
    const isNext = isFocused && index === value.length;
    const typed = value[index];
    return (
      <Pressable
        key={index}
        testID="CodeInput__Cell"
        accessible={false}
        tabIndex={-1}
        onPress={() => pressCell(index)}
        style={[looks.cell, { width: `${100 / (cellCount + 1)}%` }, look.cell, isNext && look.focusedCell]}
      >
        <StyledText weight="medium" style={[look.character, masked && typed && looks.mask]}>
          {typed ? (masked ? '•' : typed) : isNext && <Cursor />}
        </StyledText>
      </Pressable>
    );
  };

  return (
    <View>
      <View>
        <TextInput
          ref={entry}
          value={value}
          onChangeText={change}
          maxLength={isRefused ? cellCount + 1 : cellCount}
          keyboardType={keyboardType}
          autoFocus={autofocus}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          autoComplete={masked ? 'off' : 'one-time-code'}
          textContentType={masked ? 'none' : 'oneTimeCode'}
          submitBehavior="blurAndSubmit"
          caretHidden
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          accessibilityLabel={accessibilityLabel}
          {...describeInput(error, errorId)}
          testID={testID}
          style={looks.entry}
        />
        <View aria-hidden style={looks.row}>
          {Array.from({ length: cellCount }, renderCell)}
        </View>
      </View>
      {!!error && (
        <ErrorText id={errorId} testID="CODE_INPUT_ERROR" style={[looks.error, look.error]}>
          {error}
        </ErrorText>
      )}
    </View>
  );
}
