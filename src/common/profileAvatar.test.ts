/*
 * Checks colour and initials together for a longer name, one letter, an emoji and an empty text.
 */
import { generateProfileColor, generateProfileInitials } from './profileAvatar';

// For "Bob", 66 * 111 = 7326 and 7326 % 10 = 6, the index of #3200a6.
test.each([
  ['Bob', '#3200a6', 'Bo'],
  ['K', '#7b00e0', 'K'],
  ['A🎬', '#a60000', 'A🎬'],
  ['', '#a60000', 'DE'],
])('%j is drawn in %s with the initials %s', (name, color, initials) => {
  expect([generateProfileColor(name), generateProfileInitials(name)]).toEqual([color, initials]);
});
