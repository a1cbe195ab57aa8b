/*
 * Turns parsed tokens into React nodes, in the same order: line breaks, links that open in a new
 * tab, and plain text for the rest.
 */
import type { ReactNode } from 'react';
import type { ParsedTextToken } from '@/common/parsedText';
import styles from './ExpandedText.module.css';

/**
 * The defaults hold only when the whole object is left out; in an object that is passed, a missing
 * field means off.
 */
interface Transformations {
  transformUrls?: boolean;
  transformNewLines?: boolean;
}

export function renderParsedText(
  tokens: ParsedTextToken[],
  { transformUrls, transformNewLines }: Transformations = { transformUrls: true, transformNewLines: true },
): ReactNode[] {
  return tokens.map(({ type, content }, index) => {
    // When switched off this gives a value that React doesn't draw, so the break disappears
    // without a space in its place.
    if (type === 'newline') return transformNewLines && <br key={`newline-${index}`} />;
    if (type !== 'link' || !transformUrls) return content;
    return (
      <a
        key={`link-${index}`}
        href={content}
        target="_blank"
        rel="noopener noreferrer"
        className={styles.link}
        // A row around the text may have a use for clicks of its own.
        onClick={(event) => event.stopPropagation()}
      >
        {content}
      </a>
    );
  });
}
