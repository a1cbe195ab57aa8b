/*
 * Cuts HTML into tokens with one regular expression and builds a tree from them with a stack of
 * open elements. Text and new elements go to the innermost open one. A closed script, style or
 * comment is a single token and is dropped whole.
 */
import { planDetailsHTMLTagsToRender } from '@/common/constants';

interface MarkupElement {
  tag: string;
  href?: string;
  children: MarkupNode[];
}
export type MarkupNode = string | MarkupElement;

const TOKENS = /<(script|style)\b[\s\S]*?<\/\1\s*>|<!--[\s\S]*?-->|<(\/?)([a-z][a-z0-9]*)([^>]*)>|[^<]+|</gi;
const HREF = /\bhref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/i;
const ENTITIES: Record<string, string | undefined> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  nbsp: '\u00a0',
};

function decode(text: string) {
  return text.replace(/&(?:#(\d{1,6})|#x([\da-f]{1,5})|(\w+));/gi, (entity, decimal, hex, name) => {
    if (name) return ENTITIES[name] ?? entity;
    // The digit limits in the pattern keep the number in the range of fromCodePoint, which throws
    // above 0x10FFFF: 999999 and 0xFFFFF are the largest.
    return String.fromCodePoint(decimal ? Number(decimal) : Number.parseInt(hex, 16));
  });
}

/** HTML as a tree of the few elements that a plan's details may have; of the others only the text stays. */
export function parseMarkup(html: string): MarkupNode[] {
  const root: MarkupElement = { tag: '', children: [] };
  const open = [root];
  const append = (node: MarkupNode) => open.at(-1)?.children.push(node);

  for (const [token, , slash, name, attributes = ''] of html.matchAll(TOKENS)) {
    const tag = name?.toLowerCase();
    if (!tag) {
      // Collapsed before decoding, as \s would also match the no-break space that an nbsp entity
      // becomes.
      if (!/^<[!s]/i.test(token)) append(decode(token.replace(/\s+/g, ' ')));
    } else if (!planDetailsHTMLTagsToRender.includes(tag)) {
    } else if (slash) {
      const start = open.findLastIndex((element) => element.tag === tag);
      // Index 0 is the root, which stays open. With root, p and em open, a closing p gives start 1
      // and so closes em too.
      if (start > 0) open.length = start;
    } else {
      const [, ...quoted] = attributes.match(HREF) ?? [];
      const href = quoted.find(Boolean);
      const element: MarkupElement = { tag, children: [], ...(href && { href: decode(href) }) };
      append(element);
      open.push(element);
    }
  }
  return root.children;
}
