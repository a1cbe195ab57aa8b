/*
 * Checks how a description is cut into text, link and newline tokens, and how the collapsed form
 * is shortened from those tokens.
 */
import { type ParsedTextToken, parseText, useTransformedText } from './parsedText';

const text = (content: string): ParsedTextToken => ({ type: 'text', content });
const link = (content: string): ParsedTextToken => ({ type: 'link', content });
const newline: ParsedTextToken = { type: 'newline', content: '' };

test.each([
  ['Visit https://a.example/b.\nBye', [text('Visit '), link('https://a.example/b.'), newline, text('Bye')]],
  ['http://a.example first', [link('http://a.example'), text(' first')]],
  ['one\n\ntwo\r', [text('one'), newline, newline, text('two\r')]],
  ['ftp://a.example', [text('ftp://a.example')]],
  ['see http://', [text('see http://')]],
  ['', []],
])('parses %j', (content, tokens) => {
  expect(parseText(content)).toEqual(tokens);
});

// Options that are passed replace the default object as a whole, so the one left out is off.
test('looks only for what is asked for', () => {
  expect(parseText('a\nhttp://b.example', { parseUrls: true })).toEqual([
    text('a\n'),
    link('http://b.example'),
  ]);
  expect(parseText('a\nhttp://b.example', { parseNewLines: true })).toEqual([
    text('a'),
    newline,
    text('http://b.example'),
  ]);
});

test('a collapsed description counts the characters of its texts only', () => {
  const shorten = (parsedText: ParsedTextToken[], isDescriptionExpanded = false) =>
    useTransformedText({ parsedText, isDescriptionExpanded, maxLength: 10, render: (tokens) => tokens });
  const tokens = [text('Hello '), link('https://a.example'), text('wonderful world'), newline];

  // "Hello " takes 6 of the 10 characters and the link none, which leaves 4 for "wond"; the
  // newline behind it is dropped.
  expect(shorten(tokens)).toEqual([text('Hello '), link('https://a.example'), text('wond')]);
  expect(shorten(tokens, true)).toEqual(tokens);
  // Ten characters use up the room exactly, so the loop ends before the link.
  expect(shorten([text('0123456789'), link('https://a.example')])).toEqual([text('0123456789')]);
});
