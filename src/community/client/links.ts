import { links } from '@/platform/links';

/** No mail address has more signs before the "@"; a search for it in every place of a long text needs an end. */
const MAIL = String.raw`[\p{L}\p{N}._%+-]{1,64}@[\p{L}\p{N}.-]+\.\p{L}{2,}`;
const HOST_PART = String.raw`[\p{L}\p{M}\p{N}_-]+`;
/** Neither "8 p.m." nor "Mr.Smith" has one. */
const TOP_LEVEL = String.raw`(?:\p{Lu}{2,}|[\p{Ll}\p{Lo}\p{M}]{2,})(?![\p{L}\p{M}\p{N}_-])`;
const QUOTES = '"“”„‘’«»';
const PUNCTUATION = ".,;:!?…'";
const PATH_SIGN = String.raw`[^\s()[\]${QUOTES}${PUNCTUATION}]`;
/** Brackets belong to an address in pairs, and punctuation only before its end. */
const PATH = String.raw`(?:${PATH_SIGN}|[${PUNCTUATION}]+(?=${PATH_SIGN})|\([^\s()]*\)|\[[^\s[\]]*\])*`;
const WEB = String.raw`(?:[Hh][Tt]{2}[Pp][Ss]?:\/\/(?:${HOST_PART}\.)+${HOST_PART}|(?:${HOST_PART}\.)+${TOP_LEVEL})(?::\d+)?(?:\/${PATH})?`;
/** Neither begins inside a word, nor inside an address of another scheme. */
const LINK = new RegExp(String.raw`(?<![\p{L}\p{M}\p{N}_.@/-])(?:(?<mail>${MAIL})|${WEB})`, 'gu');

/** The text in pieces; a link's piece says where it leads. */
export function splitAtLinks(text: string) {
  const pieces: { text: string; address?: string }[] = [];
  let end = 0;
  for (const match of text.matchAll(LINK)) {
    const [link] = match;
    if (match.index > end) pieces.push({ text: text.slice(end, match.index) });
    pieces.push({ text: link, address: match.groups?.mail ? `mailto:${link}` : withScheme(link) });
    end = match.index + link.length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}

/** The web addresses in a text, as they were written. */
export const detectURLs = (text: string) =>
  splitAtLinks(text).flatMap((piece) => (piece.address?.startsWith('http') ? piece.text : []));

/** "example.com" gives "https://example.com". */
export const withScheme = (address: string) =>
  /^[a-z][a-z\d+.-]*:(?!\d)/i.test(address) ? address : `https://${address}`;

/** Other schemes than those of web pages and mails aren't opened: members write these addresses. */
export function openLink(address: string) {
  const target = withScheme(address.trim());
  if (/^(https?:\/\/|mailto:)/i.test(target)) links.open(target).catch(() => {});
}
