import { StyleSheet } from 'react-native';
import { themeColors } from '../../client/theme';
import { CXInputText } from '../kit/CXInputText';
import type { CXInputTextProps } from '../kit/props';

const looks = StyleSheet.create({
  // On a phone the question takes two lines.
  text: { minHeight: 44, lineHeight: 22 },
});

/** Where a reason is given in the member's own words. */
export const ReasonField = ({ inputTextStyle, ...field }: CXInputTextProps) => (
  <CXInputText
    multilineField
    {...field}
    textValueStyle={looks.text}
    inputTextStyle={[{ borderColor: themeColors().secondaryText }, inputTextStyle]}
  />
);
