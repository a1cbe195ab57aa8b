/*
 * A dark text field set up for email addresses, which reports its text without outer spaces.
 */
import { DarkTextInput, type DarkTextInputProps } from './DarkTextInput';

/**
 * `onChangeText` is taken out of the props, so the spread at the end can't put the untrimmed
 * handler back.
 */
export const EmailTextInput = ({ onChangeText, ...props }: DarkTextInputProps) => (
  <DarkTextInput
    keyboardType="email-address"
    autoCapitalize="none"
    autoComplete="email"
    autoCorrect={false}
    onChangeText={(text) => onChangeText?.(text.trim())}
    {...props}
  />
);
