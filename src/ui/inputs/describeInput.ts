/** What a screen reader says of a text that is wrong: phones take the words, browsers the element that holds them. */
export const describeInput = (error: string | undefined, errorId: string, isWrong = !!error) => ({
  accessibilityHint: error,
  'aria-describedby': error && errorId,
  'aria-invalid': isWrong,
});
