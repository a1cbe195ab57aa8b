export interface ParsedTextToken {
  type: 'text' | 'link' | 'newline';
  /** A link's whole address; empty for a newline. */
  content: string;
}

interface ParseOptions {
  parseUrls?: boolean;
  parseNewLines?: boolean;
}

const token = (type: ParsedTextToken['type'], content = ''): ParsedTextToken => ({ type, content });

/** The pieces between addresses have even places, the addresses odd ones. */
const splitUrls = (text: string) =>
  text.split(/(https?:\/\/\S+)/).map((piece, index) => token(index % 2 ? 'link' : 'text', piece));

const splitLines = (text: string) =>
  text
    .split('\n')
    .flatMap((line, index) => (index ? [token('newline'), token('text', line)] : token('text', line)));

export function parseText(
  content: string,
  { parseUrls, parseNewLines }: ParseOptions = { parseUrls: true, parseNewLines: true },
): ParsedTextToken[] {
  let tokens = parseUrls ? splitUrls(content) : [token('text', content)];
  if (parseNewLines) {
    tokens = tokens.flatMap((piece) => (piece.type === 'text' ? splitLines(piece.content) : piece));
  }
  return tokens.filter(({ type, content: text }) => type !== 'text' || text !== '');
}

function shorten(tokens: ParsedTextToken[], maxLength: number) {
  const kept: ParsedTextToken[] = [];
  let room = maxLength;
  for (const piece of tokens) {
    if (piece.type !== 'text') {
      kept.push(piece);
    } else {
      kept.push(piece.content.length > room ? token('text', piece.content.slice(0, room)) : piece);
      room -= piece.content.length;
    }
    if (room <= 0) break;
  }
  return kept;
}

interface TransformedText<Result> {
  parsedText: ParsedTextToken[];
  isDescriptionExpanded: boolean;
  /** Characters of the collapsed text; links and newlines don't count. */
  maxLength: number;
  render: (tokens: ParsedTextToken[]) => Result;
}

/** Holds no state, so it may be called anywhere. */
export function useTransformedText<Result>({
  parsedText,
  isDescriptionExpanded,
  maxLength,
  render,
}: TransformedText<Result>) {
  return render(isDescriptionExpanded ? parsedText : shorten(parsedText, maxLength));
}
