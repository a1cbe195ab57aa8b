import { Text } from 'react-native';
import { openLink, splitAtLinks } from './links';
import { splitAtMentions } from './mentions';
import { STYLES } from './theme';

interface Run {
  text: string;
  isMention?: boolean;
  address?: string;
}

const toRuns = ({ text, name }: { text: string; name?: string }): Run[] =>
  name ? [{ text: `@${name}`, isMention: true }] : splitAtLinks(text);

/** A stored text with its mentions in colour, its links to press, and the searched words in bold. */
export function decode(text: string | undefined, highlight = '') {
  if (!text) return undefined;
  return (
    <Text style={{ fontFamily: STYLES.$FONT_TYPES.LIGHT }}>
      {splitAtMentions(text)
        .flatMap(toRuns)
        .map(({ text: shown, isMention, address }, index) => (
          <Text
            key={index}
            style={(isMention || address) && { color: '#007AFF' }}
            {...(address && { onPress: () => openLink(address), accessibilityRole: 'link' })}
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
      <Text key={index} style={{ fontWeight: 'bold' }}>
        {piece}
      </Text>
    ),
  );
}
