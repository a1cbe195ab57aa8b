/*
 * Runs the validators over tables of texts. A row names a function and then groups, in which the
 * first entry is the expected answer and the rest are the texts that must get it.
 */
import {
  isEmail,
  isEmailOrPhoneNumberValid,
  isPasswordValid,
  isPasswordValidValue,
  isPhoneNumber,
} from './validators';

const domain = '@example.com';
/**
 * Gives an address of exactly that length: for 255, 243 letters stand before the 12 characters of
 * the domain.
 */
const longEmail = (length: number) => `${'a'.repeat(length - domain.length)}${domain}`;

const cases: [(text: string) => boolean, ...[boolean, ...string[]][]][] = [
  [
    isEmail,
    [true, 'anna@example.com', 'a.b+c@example.co', 'a@b--c.example.a1', longEmail(255)],
    [false, '', 'anna', 'anna@host', 'anna@example.c', 'anna@example.1a', longEmail(256)],
    [false, 'a..b@example.com', '.a@example.com', 'a.@example.com', 'a@-example.com', 'a@example-.com'],
    [false, ' anna@example.com', 'anna@example.com ', 'an na@example.com', 'łucja@example.com'],
  ],
  [
    isPhoneNumber,
    [true, '123-456-7890', '(123) 456-7890', '+1234567890', '123456789012', '123)4567890', 'no\n1234567890'],
    [false, '', '12345678', '1234567890123', '+48 123 456 789', '123--456-7890', '+ 1234567890'],
  ],
  [isEmailOrPhoneNumberValid, [true, 'anna@example.com', '1234567890'], [false, '', 'anna']],
  [
    isPasswordValidValue,
    [true, 'aB1~', 'aB1,', 'aB1-', 'aB1\\'],
    [false, '', 'ab1~', 'aB1 ', 'aB1§', 'aB1~\n'],
  ],
  [isPasswordValid, [true, 'lanterns', 'secret😀'], [false, '', 'lantern']],
];

test.each(cases)('%p', (check, ...groups) => {
  for (const [expected, ...texts] of groups) {
    // Keeps the texts with the wrong answer, so a failure lists them by value.
    expect(texts.filter((text) => check(text) !== expected)).toEqual([]);
  }
});
