/*
 * Shows a text cut to a length, with a button that switches between the cut and the whole. The
 * text is parsed into tokens, `useTransformedText` picks what to show from them, and
 * `renderParsedText` draws line breaks and links.
 */
import classNames from 'classnames';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ASSET_DESCRIPTION_MAX_LENGTH } from '@/common/constants';
import { parseText, useTransformedText } from '@/common/parsedText';
import styles from './ExpandedText.module.css';
import { renderParsedText } from './renderParsedText';

interface ExpandedTextProps {
  /** Null, as backends say it, is none. */
  text?: string | null;
  /**
   * Compared with the length of the raw text: one of exactly this length is shown whole and gets
   * no button.
   */
  maxLength?: number;
  textClassName?: string;
  expandTriggerTextClassName?: string;
}

/** A description that shows its beginning until one asks for more. */
export function ExpandedText({
  text,
  maxLength = ASSET_DESCRIPTION_MAX_LENGTH,
  textClassName,
  expandTriggerTextClassName,
}: ExpandedTextProps) {
  const { t } = useTranslation();
  // Belongs to the mounted component and not to the text, so another text passed in later stays
  // expanded unless the parent changes the key.
  const [isExpanded, setIsExpanded] = useState(false);
  const content = useTransformedText({
    parsedText: parseText(text || ''),
    isDescriptionExpanded: isExpanded,
    maxLength,
    render: renderParsedText,
  });

  // Must come after the hooks above: returning earlier would change their number once a text
  // appears or goes away.
  if (!text) return null;
  return (
    <div className={textClassName}>
      {content}
      {text.length > maxLength && (
        <>
          {!isExpanded && '...'}
          <button
            type="button"
            aria-expanded={isExpanded}
            className={classNames(expandTriggerTextClassName, styles.expandTriggerDefault)}
            onClick={(event) => {
              // The text may sit in a row that can be pressed itself, which would otherwise react
              // to the toggle too.
              event.stopPropagation();
              setIsExpanded(!isExpanded);
            }}
          >
            {' '}
            {t(isExpanded ? 'asset.showLess' : 'asset.more')}
          </button>
        </>
      )}
    </div>
  );
}
