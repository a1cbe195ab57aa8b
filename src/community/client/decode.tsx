import { Text } from 'react-native';
import { openLink, splitAtLinks } from './links';
import { splitAtMentions } from './mentions';
import { STYLES } from './theme';

interface Run {
  text: string;
  isMention?: boolean;
  address?: string;
}

/** Nobody writes that many blanks, but anybody can send them, and each has to be laid out. */
const GAPS = /(\s{50})\s+/g;

/** A stored text as it is shown. */
const toRuns = (stored: string): Run[] =>
  splitAtMentions(stored.trim().replace(GAPS, '$1')).flatMap(({ text, name }) =>
    name ? [{ text: `@${name}`, isMention: true }] : splitAtLinks(text),
  );

/** The first runs with so many signs, blanks not counted. A link that is cut still leads where it did. */
function cut(runs: Run[], signs: number) {
  const beginning: Run[] = [];
  let left = signs;
  for (const run of runs) {
    const [text = ''] = run.text.match(new RegExp(`^(?:\\s*\\S){0,${left}}`)) ?? [];
    left -= countSigns(text);
    beginning.push(left > 0 ? run : { ...run, text });
    if (left === 0) break;
  }
  return beginning;
}

/** Without blanks: at the ends of lines, platforms don't report them alike. */
export const countSigns = (text: string) => text.replace(/\s/g, '').length;

/** Of a stored text as it is shown. */
export const countShownSigns = (text: string) =>
  toRuns(text).reduce((sum, run) => sum + countSigns(run.text), 0);

/**
 * A stored text with its mentions in colour, its links to press, and the searched words in bold; all of it, or
 * as many signs as are given.
 */
export function decode(text: string | undefined, highlight = '', signs?: number) {
  if (!text) return undefined;
  const runs = toRuns(text);
  return (
    <Text>
      {(signs === undefined ? runs : cut(runs, signs)).map(({ text: shown, isMention, address }, index) => (
        <Text
          key={index}
          style={(isMention || address) && { color: '#007AFF' }}
          {...(address && {
            onPress: () => openLink(address),
            accessibilityRole: 'link',
            testID: 'Text__Link',
          })}
        >
          {mark(shown, highlight)}
        </Text>
      ))}
    </Text>
  );
}

function mark(text: string, highlight: string) {
  if (!highlight) return text;
  const literal = highlight.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  // Every second piece is a hit.
  return text.split(new RegExp(`(${literal})`, 'gi')).map((piece, index) =>
    index % 2 === 0 ? (
      piece
    ) : (
      <Text key={index} style={{ fontFamily: STYLES.$FONT_TYPES.BOLD, fontWeight: 'bold' }}>
        {piece}
      </Text>
    ),
  );
}
