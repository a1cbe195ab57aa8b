/*
 * Draws a back button, a text field and, while there is text, a button that clears it. The caller
 * holds the text: each edit leaves through `onType` and shows only once it returns as `inputText`.
 * Other field properties pass straight on to `CXInputText`.
 */
import { StyleSheet, View } from 'react-native';
import { themeColors } from '../../client/theme';
import { CXButton } from '../kit/CXButton';
import { CXInputText } from '../kit/CXInputText';
import type { CXIconProps, CXInputTextProps } from '../kit/props';

const looks = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 60,
    paddingHorizontal: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  button: { width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' },
  field: { flex: 1 },
});

interface SearchHeaderProps extends CXInputTextProps {
  onBackPress(): void;
  backIcon?: CXIconProps;
  clearIcon?: CXIconProps;
  /**
   * Takes the place of the default, which calls `onType('')`; a handler given here has to empty
   * the text itself.
   */
  onClearPress?(): void;
}

/** A title bar in which one types. */
export function SearchHeader({
  inputText,
  onType,
  onBackPress,
  backIcon,
  clearIcon,
  onClearPress = () => onType(''),
  inputTextStyle,
  ...field
}: SearchHeaderProps) {
  const { background, separator } = themeColors();
  // The order of the field's properties matters: `field` comes after the placeholder colour and
  // the return key, so a caller can change those, but before `testID`, which stays fixed.
  // `looks.field` lets the input take the width that the buttons leave.
  return (
    <View style={[looks.bar, { backgroundColor: background, borderColor: separator }]}>
      <CXButton
        accessibilityLabel="Go back"
        testID="Search__BackButton"
        icon={{ drawing: 'BackArrow', ...backIcon }}
        onTap={onBackPress}
        buttonStyle={looks.button}
      />
      <CXInputText
        inputText={inputText}
        onType={onType}
        placeholderTextColor="#aaa"
        returnKeyType="search"
        {...field}
        testID="Search__Input"
        inputTextStyle={[looks.field, inputTextStyle]}
      />
      {!!inputText && (
        <CXButton
          accessibilityLabel="Clear"
          testID="Search__ClearButton"
          icon={{ drawing: 'Close', ...clearIcon }}
          onTap={onClearPress}
          buttonStyle={looks.button}
        />
      )}
    </View>
  );
}
