import type { TextStyle } from 'react-native';
import type { InputPartType } from '../views/kit/props';

// A mention has two forms. In a text field's value it is "@[Anna](user_profile/uuid)", shown as "@Anna"; the
// service keeps "<<Anna|route://user_profile/uuid>>".

export interface MentionInfo {
  /** The whole markup. */
  original: string;
  trigger: string;
  name: string;
  id: string;
}

/** A run of the shown text. */
export interface InputPart {
  text: string;
  /** In the shown text; the end is outside. */
  position: { start: number; end: number };
  /** Of a mention, as the next one. */
  partType?: InputPartType;
  data?: MentionInfo;
}

export const defaultMentionTextStyle: TextStyle = { fontWeight: 'bold', color: 'blue' };

const MARKUP = /(.)\[([^[]*?)\]\(([^()^]*)\)/g;
const STORED = /<<([^<>|]*)\|route:\/\/([^<>]*)>>/g;
const WORD = String.raw`[\p{L}\p{M}\p{N}_]`;
const TYPED = new RegExp(String.raw`(?<!\S)@(${WORD}+)(?![\p{L}\p{M}\p{N}_@])`, 'gu');

/** Splits a text field's value into the runs that it shows. */
export function parseValue(value = '', partTypes: readonly InputPartType[] = []) {
  const parts: InputPart[] = [];
  let plainText = '';
  const add = (text: string, mention?: Pick<InputPart, 'partType' | 'data'>) => {
    const start = plainText.length;
    plainText += text;
    parts.push({ text, position: { start, end: plainText.length }, ...mention });
  };
  let end = 0;
  for (const match of value.matchAll(MARKUP)) {
    const [original, trigger = '', name = '', id = ''] = match;
    const partType = partTypes.find((type) => type.trigger === trigger);
    if (!partType) continue;
    if (match.index > end) add(value.slice(end, match.index));
    add(trigger + name, { partType, data: { original, trigger, name, id } });
    end = match.index + original.length;
  }
  if (end < value.length || parts.length === 0) add(value.slice(end));
  return { plainText, parts };
}

/**
 * The value after an edit. A mention that the edit left whole stays one, any other becomes plain text; what only
 * a part missing from the list showed is gone.
 */
export function generateValueFromPartsAndChangedText(
  parts: readonly InputPart[],
  before: string,
  after: string,
) {
  const { start, oldEnd, newEnd } = findEdit(parts, before, after);
  const keep = (from: number, to: number) =>
    parts
      .map(({ text, position, data }) => {
        if (data && position.start >= from && position.end <= to) return data.original;
        return text.slice(Math.max(0, from - position.start), Math.max(0, to - position.start));
      })
      .join('');
  return keep(0, start) + after.slice(start, newEnd) + keep(oldEnd, before.length);
}

/** One stretch was replaced. Where equal letters leave its place open, it lies beside a mention, not inside. */
function findEdit(parts: readonly InputPart[], before: string, after: string) {
  const shortest = Math.min(before.length, after.length);
  let start = 0;
  while (start < shortest && before[start] === after[start]) start++;
  let rest = 0;
  while (rest < shortest && before.at(-rest - 1) === after.at(-rest - 1)) rest++;

  const isInMention = (place: number) =>
    parts.some(({ data, position }) => data && position.start < place && place < position.end);
  const latest = start;
  while (start > shortest - rest && isInMention(start)) start--;
  if (isInMention(start)) start = latest;

  const same = Math.min(rest, shortest - start);
  return { start, oldEnd: before.length - same, newEnd: after.length - same };
}

/** The words being typed as mentions; an empty one for a lone "@". */
export function detectMentions(text: string) {
  const words = [...text.matchAll(TYPED)].map(([, word = '']) => word);
  const isLone = /(^|\s)@$/.test(text) || (/(^| )@ /.test(text) && !text.endsWith(' '));
  return isLone ? [...words, ''] : words;
}

/** A name can't hold what the two forms are made of. */
const markup = (name: string, route: string) => `@[${name.replace(/[[\]<>|]/g, '')}](${route})`;

/** Puts a member in place of the mention being typed. */
export function replaceLastMention(text: string, typed: string, name: string, route: string) {
  // A lone "@" may stand before other mentions, and a typed name in a mail address.
  const places = text.matchAll(new RegExp(String.raw`(?<!\S)@${typed}(?![\p{L}\p{M}\p{N}_[])`, 'gu'));
  const place = [...places].at(-1)?.index;
  if (place === undefined) return text;
  return text.slice(0, place) + markup(name, route) + text.slice(place + 1 + typed.length);
}

export const mentionToRouteConverter = (text: string) =>
  text.replace(MARKUP, (original, trigger, name, id) =>
    trigger === '@' ? `<<${name}|route://${id}>>` : original,
  );

export const routeToMentionConverter = (text: string) =>
  text.replace(STORED, (_, name, route) => markup(name, route));

/** Who is mentioned in a text field's value. */
export const userTaggingDecoder = (text: string) =>
  [...text.matchAll(MARKUP)]
    .filter(([, trigger]) => trigger === '@')
    .map(([, , name = '', id = '']) => ({ name, route: id.replace(/^user_profile\//, '') }));

/** A stored text in pieces; a mention's piece has a name. */
export function splitAtMentions(text: string) {
  const pieces: { text: string; name?: string }[] = [];
  let end = 0;
  for (const match of text.matchAll(STORED)) {
    const [tag, name] = match;
    if (!name) continue;
    if (match.index > end) pieces.push({ text: text.slice(end, match.index) });
    pieces.push({ text: tag, name });
    end = match.index + tag.length;
  }
  if (end < text.length) pieces.push({ text: text.slice(end) });
  return pieces;
}
