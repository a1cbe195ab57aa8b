/*
 * Turns a marked-up string into nested texts. The parser yields strings and tagged nodes, and
 * `draw` calls itself for the children of each node, so formatting can be nested.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { openWebPage } from '@/core/navigation/openWebPage';
import { StyledText } from '@/ui/theme/StyledText';
import { type MarkupNode, parseMarkup } from './parseMarkup';

/**
 * Tags without an entry, such as `p`, keep the style passed in.
 */
const looks: Record<string, TextStyle | undefined> = {
  em: { fontStyle: 'italic' },
  u: { textDecorationLine: 'underline' },
  a: { textDecorationLine: 'underline' },
};

interface MarkupProps {
  html: string;
  style?: StyleProp<TextStyle>;
}

/** A text with the little formatting that a plan's details may have. */
export function Markup({ html, style }: MarkupProps) {
  // A paragraph adds a blank line after itself unless it is the last among its siblings, so the
  // text has no empty end.
  const draw = (nodes: MarkupNode[]) =>
    nodes.map((node, index) => {
      if (typeof node === 'string') return node;
      const { tag, href, children } = node;
      return (
        <StyledText
          key={index}
          weight={tag === 'strong' ? 'bold' : 'regular'}
          style={[style, looks[tag]]}
          {...(href && {
            href,
            testID: 'PlanSelector__DetailLink',
            accessibilityRole: 'link',
            // Stops the browser from following `href` itself besides `openWebPage`.
            onPress: (event?: { preventDefault(): void }) => {
              event?.preventDefault();
              openWebPage(href);
            },
          })}
        >
          {draw(children)}
          {tag === 'p' && index < nodes.length - 1 && '\n\n'}
        </StyledText>
      );
    });
  return <StyledText style={style}>{draw(parseMarkup(html))}</StyledText>;
}
