import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { ParsedTextToken } from '@/common/parsedText';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';

/** Gives what draws the pieces of a parsed text inside a text element, whose look they take. */
export function useTransformParsedToElements() {
  const navigation = useNavigation();
  const linkColor = useTheme()?.colors.base;

  return useCallback(
    (tokens: ParsedTextToken[]) =>
      tokens.map(({ type, content }, index) => {
        switch (type) {
          case 'text':
            return content;
          case 'newline':
            return '\n';
          case 'link':
            return (
              <StyledText
                key={index}
                // In the browser the address makes it a link for the keyboard and for a new tab.
                {...{ href: content }}
                accessibilityRole="link"
                style={{ color: linkColor, textDecorationLine: 'underline' }}
                onPress={(event) => {
                  event?.preventDefault();
                  navigation.navigate(RootNavigationScreenNames.webView, { url: content });
                }}
              >
                {content}
              </StyledText>
            );
          default:
            return null;
        }
      }),
    [navigation, linkColor],
  );
}
