// Each takes the text exactly as the form holds it.

const EMAIL =
  /^[-!#$%&'*+/0-9=?A-Z^_a-z`{|}~](\.?[-!#$%&'*+/0-9=?A-Z^_a-z`{|}~])*@[a-zA-Z0-9](-*\.?[a-zA-Z0-9])*\.[a-zA-Z](-?[a-zA-Z0-9])+$/;
/**
 * The m flag lets one matching line suffice, so 'no\n1234567890' passes. The brackets are optional
 * one by one: '123)4567890' passes too.
 */
const PHONE_NUMBER = /^[+]?[(]?[0-9]{3}[)]?[-\s.]?[0-9]{3}[-\s.]?[0-9]{4,6}$/m;
const STRONG_PASSWORD = /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[!-/:-@[-`{-~]).+$/;

const LONGEST_EMAIL = 255;
export const SHORTEST_PASSWORD = 8;

export const isEmail = (text: string) => text.length <= LONGEST_EMAIL && EMAIL.test(text);

export const isPhoneNumber = (text: string) => PHONE_NUMBER.test(text);

export const isEmailOrPhoneNumberValid = (text: string) => isEmail(text) || isPhoneNumber(text);

/**
 * Counts UTF-16 units, not visible characters: 'secret😀' has 6 + 2 = 8 and is long enough.
 */
export const isPasswordValidLength = (text: string) => text.length >= SHORTEST_PASSWORD;

export const isPasswordValidValue = (text: string) => STRONG_PASSWORD.test(text);

/** Strength is not asked for. */
export const isPasswordValid = isPasswordValidLength;
