import { links } from '@/platform/links';

const MAIL = String.raw`[\p{L}\p{N}._%+-]+@[\p{L}\p{N}.-]+\.\p{L}{2,}`;
const HOST_PART = String.raw`[\p{L}\p{M}\p{N}_-]+`;
/** A rating of 7.5/10 is no address. */
const WEB = String.raw`(?:https?:\/\/(?:${HOST_PART}\.)+|(?:${HOST_PART}\.)+(?=\p{L}))${HOST_PART}(?::\d+)?(?:\/(?:\S*[^\s.,;:!?])?)?`;
/** Neither begins inside a word, nor inside an address of another scheme. */
const LINK = new RegExp(String.raw`(?<![\p{L}\p{M}\p{N}_.@/-])(?:(?<mail>${MAIL})|${WEB})`, 'giu');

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
