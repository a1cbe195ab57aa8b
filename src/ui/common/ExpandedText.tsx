/*
 * Shows a text whole if it fits `maxLength`, and otherwise cut, with a trigger that opens and
 * closes it. The text is parsed once for each value, and the shared hook turns the result into
 * elements according to the limit and the open state.
 */
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, TextStyle } from 'react-native';
import { ASSET_DESCRIPTION_MAX_LENGTH } from '@/common/constants';
import { parseText, useTransformedText } from '@/common/parsedText';
import { StyledText } from '@/ui/theme/StyledText';
import { useTransformParsedToElements } from './useTransformParsedToElements';

interface ExpandedTextProps {
  text?: string;
  maxLength?: number;
  textStyle?: StyleProp<TextStyle>;
  expandTriggerTextStyle?: StyleProp<TextStyle>;
}

export function ExpandedText({
  text,
  maxLength = ASSET_DESCRIPTION_MAX_LENGTH,
  textStyle,
  expandTriggerTextStyle,
}: ExpandedTextProps) {
  const { t } = useTranslation();
  const [isExpanded, setIsExpanded] = useState(false);
  // Hooks must run at each render, so they stand above the early returns, and a missing text is
  // parsed as an empty one.
  const parsedText = useMemo(() => parseText(text ?? ''), [text]);
  const render = useTransformParsedToElements();
  const elements = useTransformedText({ parsedText, isDescriptionExpanded: isExpanded, maxLength, render });

  if (!text) return null;
  if (text.length <= maxLength) return <StyledText style={textStyle}>{elements}</StyledText>;

  // Given to both the paragraph and the trigger inside it. The innermost text takes the press, so
  // the trigger doesn't toggle twice.
  const toggle = () => setIsExpanded(!isExpanded);
  return (
    <StyledText testID="ExpandedText__Area" style={textStyle} onPress={toggle}>
      {elements}
      {!isExpanded && '...'}{' '}
      <StyledText
        testID="ExpandedText__MoreButton"
        accessibilityRole="button"
        weight="bold"
        style={expandTriggerTextStyle}
        onPress={toggle}
      >
        {t(isExpanded ? 'asset.showLess' : 'asset.more')}
      </StyledText>
    </StyledText>
  );
}
