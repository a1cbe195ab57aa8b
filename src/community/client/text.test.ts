import { fakeLinks } from '@/platform/links/fake';
import { detectURLs, openLink, splitAtLinks } from './links';
import {
  detectMentions,
  generateValueFromPartsAndChangedText,
  mentionToRouteConverter,
  parseValue,
  replaceLastMention,
  routeToMentionConverter,
  userTaggingDecoder,
} from './mentions';
import { clipString, formatBytes, nameInitials, timeStamp } from './text';

const types = [{ trigger: '@' }];
const ann = '@[Ann](user_profile/u1)';

test('a value shows its mentions by name, wherever they stand', () => {
  const { plainText, parts } = parseValue(`hello ${ann} there`, types);
  expect(plainText).toBe('hello @Ann there');
  expect(parts.map(({ text, position, data }) => [text, position.start, position.end, data?.id])).toEqual([
    ['hello ', 0, 6, undefined],
    ['@Ann', 6, 10, 'user_profile/u1'],
    [' there', 10, 16, undefined],
  ]);
  expect(parseValue('#[Ann](u1)', types).plainText).toBe('#[Ann](u1)');
  expect(parseValue(undefined, types).parts).toHaveLength(1);
});

test.each([
  ['typing behind a mention', ann, '@Annx', `${ann}x`],
  ['a letter equal to its last one', ann, '@Annn', `${ann}n`],
  ['an at sign before it', ann, '@@Ann', `@${ann}`],
  ['a letter inside it', `a ${ann} b`, 'a @Anxn b', 'a @Anxn b'],
  ['removing the letter behind it', `${ann}n`, '@Ann', ann],
  ['replacing the text before it', `hello ${ann}`, 'hi @Ann', `hi ${ann}`],
  ['one of two goes', `${ann} ${ann}`, '@Ann', ann],
  ['everything goes', `a ${ann}`, '', ''],
  ['a long text is pasted', ann, `@Ann${'x'.repeat(400)}`, ann + 'x'.repeat(400)],
])('editing: %s', (_, value, after, expected) => {
  const { parts, plainText } = parseValue(value, types);
  expect(generateValueFromPartsAndChangedText(parts, plainText, after)).toBe(expected);
});

test.each([
  ['between texts', `hello ${ann} there`, 'hello @An there', 'hello  there'],
  ['at the start', `${ann} there`, '@An there', ' there'],
  ['at the end', `hello ${ann}`, 'hello @An', 'hello '],
])('a mention that its field took out is gone whole: %s', (_, value, after, expected) => {
  const { parts, plainText } = parseValue(value, types);
  const others = parts.filter(({ data }) => !data);
  expect(generateValueFromPartsAndChangedText(others, plainText, after)).toBe(expected);
});

test.each([
  ['hi @', ['']],
  ['@', ['']],
  ['line\n@', ['']],
  ['@ann', ['ann']],
  ['to @Łukasz and @Zofią', ['Łukasz', 'Zofią']],
  ['@ann@', []],
  ['mail@x', []],
  [`${ann} said`, []],
])('words being typed as mentions in %j', (text, words) => expect(detectMentions(text)).toEqual(words));

test('a picked member takes the place of the typed word, and the text reaches the service in its own form', () => {
  const text = replaceLastMention('with @Zofią', 'Zofią', 'Zofia [ZZ|]', 'user_profile/u2');
  expect(text).toBe('with @[Zofia ZZ](user_profile/u2)');
  const stored = mentionToRouteConverter(text);
  expect(stored).toBe('with <<Zofia ZZ|route://user_profile/u2>>');
  expect(routeToMentionConverter(stored)).toBe(text);
  expect(userTaggingDecoder(text)).toEqual([{ name: 'Zofia ZZ', route: 'u2' }]);
});

test.each([
  [`@ and ${ann}`, '', `${ann} and ${ann}`],
  ['@An or x@Annex', 'An', `${ann} or x@Annex`],
])('in %j the word being typed is the one that is replaced', (text, typed, expected) => {
  expect(replaceLastMention(text, typed, 'Ann', 'user_profile/u1')).toBe(expected);
});

test.each([
  ['see example.com now', ['https://example.com']],
  ['https://my-bank.com/x?a=b.', ['https://my-bank.com/x?a=b']],
  ['http://źródło.pl:8080/a', ['http://źródło.pl:8080/a']],
  ['write to anna.k@example.com!', ['mailto:anna.k@example.com']],
  ['evil.com/?next=https://bank.com', ['https://evil.com/?next=https://bank.com']],
  ['ftp://files.example.com and nothing else', []],
  ['7.5/10 for 1.5h, http://10.0.0.1/x', ['http://10.0.0.1/x']],
  // Without a limit a post full of such signs holds up everybody who sees it.
  [`${'x'.repeat(65)}@example.com`, []],
  ['8 p.m., e.g. with Mr.Smith', []],
  ['(EXAMPLE.com/a_(film), see “Example.com/b”)', ['https://EXAMPLE.com/a_(film)', 'https://Example.com/b']],
])('links of %j', (text, addresses) => {
  expect(splitAtLinks(text).flatMap(({ address }) => address ?? [])).toEqual(addresses);
  expect(
    splitAtLinks(text)
      .map((piece) => piece.text)
      .join(''),
  ).toBe(text);
});

test('a mail address is no web address, and other schemes are never opened', () => {
  expect(detectURLs('a@b.com or b.com/x')).toEqual(['b.com/x']);
  for (const address of ['javascript:alert(1)//https://x.com', 'file:///etc', 'b.com/x']) openLink(address);
  expect(fakeLinks.opened).toEqual(['https://b.com/x']);
});

test('short texts', () => {
  expect([clipString('12 comments'), clipString('10 likes')]).toEqual(['12 com...', '10 likes']);
  expect(['Anna Maria Nowak', 'łucja', ' ', undefined].map(nameInitials)).toEqual(['AN', 'Ł', '', '']);
  expect([0, 999, 1500, 2_345_678, 104_857_600].map(formatBytes)).toEqual([
    '0 B',
    '999 B',
    '1.5 KB',
    '2.3 MB',
    '105 MB',
  ]);
  const ago = (minutes: number) => timeStamp(Date.now() - minutes * 60_000);
  expect([0.5, 5, 60, 1500, 20_000, 600_000].map(ago)).toEqual([undefined, '5m', '1h', '1d', '1w', '1y']);
});
