import { type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import type { LinedTextProps } from '@/platform/linedText/types';
import { MAX_DEFAULT_POST_CONTENT_LINES } from '../../client/constants';
import { countShownSigns, countSigns, decode } from '../../client/decode';
import { STYLES, themeColors } from '../../client/theme';
import { CXText } from '../kit/CXText';
import type { CXTextProps } from '../kit/props';

interface MoreTextProps extends Pick<CXTextProps, 'selectable' | 'onTextLayout'> {
  /** As the service keeps it. */
  text?: string;
  highlight?: string;
  /** A longer text is cut after these. */
  lines?: number;
  textStyle?: StyleProp<TextStyle>;
  /** In place of "Read More". */
  more?: ReactNode;
  moreStyle?: StyleProp<TextStyle>;
  /** The text can't be opened here. */
  isMoreDisabled?: boolean;
}

/** About what a line holds on a tablet. A browser reads each sign to find the lines: it gets few more than needed. */
const SIGNS_PER_LINE = 60;

const looks = StyleSheet.create({
  // Browsers report no empty lines that begin at the very edge of a text whose lines are limited.
  text: { marginLeft: -1, paddingLeft: 1 },
});

/** `before` is what stands before the last line. */
const notCut = { source: '', signs: 0, before: '' };

/** The look of a post's text. */
export const contentText = (): TextStyle => ({
  color: themeColors().secondaryText,
  fontSize: 16,
  lineHeight: 20,
  fontFamily: STYLES.$FONT_TYPES.MEDIUM,
  fontWeight: '400',
});

/** A text that is cut after some lines, until "Read More" opens it. */
export function MoreText({
  text = '',
  highlight = '',
  lines = MAX_DEFAULT_POST_CONTENT_LINES,
  textStyle,
  more = 'Read More',
  moreStyle,
  isMoreDisabled,
  selectable,
  onTextLayout,
}: MoreTextProps) {
  const source = `${highlight}\n${text}`;
  const beginning = SIGNS_PER_LINE * (lines + 1);
  const [cut, setCut] = useState(notCut);
  const [openText, setOpenText] = useState<string>();
  const refused = useRef('');

  const isOpen = openText === text;
  const isCut = !isOpen && cut.source === source;

  function readLines(event: Parameters<LinedTextProps['onTextLayout']>[0]) {
    onTextLayout?.(event);
    const found = event.nativeEvent.lines.map((line) => line.text.trim());
    const before = found.slice(0, lines - 1).join('\n');
    if (!isCut) {
      const signs = found.length > lines ? countSigns(found.slice(0, lines).join('')) : beginning;
      if (signs < countShownSigns(text)) setCut({ source, signs, before });
      return;
    }
    // The width has changed, or the font has come since. Once for each layout, or it might never end.
    const layout = found.join('\n');
    // The dots close up to the line above an empty one.
    if ([cut.before, `${cut.before}...`].includes(before) || layout === refused.current) return;
    refused.current = layout;
    setCut(notCut);
  }

  return (
    <CXText
      maxLines={isOpen || isCut ? undefined : lines + 1}
      selectable={selectable}
      onTextLayout={isOpen ? onTextLayout : readLines}
      // Greedy lines: what follows the cut moves none of those before it.
      textBreakStrategy="simple"
      textStyle={[looks.text, contentText(), textStyle]}
    >
      {decode(text, highlight, isOpen ? undefined : isCut ? cut.signs : beginning)}
      {isCut && '...'}
      {isCut && (
        <Text
          accessibilityRole="button"
          testID="Text__MoreButton"
          onPress={isMoreDisabled ? undefined : () => setOpenText(text)}
          style={[
            { color: themeColors().secondaryText, fontFamily: STYLES.$FONT_TYPES.BOLD },
            moreStyle,
            STYLES.$POST_DETAIL_STYLE.readMoreTextStyle,
          ]}
        >
          {more}
        </Text>
      )}
    </CXText>
  );
}
