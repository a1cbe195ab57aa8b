import { useCallback } from 'react';
import type { ParsedTextToken } from '@/common/parsedText';
import { navigate } from '@/core/navigation/navigationRef';
import { RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { links } from '@/platform/links';
import { canShowPage } from '@/platform/webView';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';

function openPage(url: string) {
  if (canShowPage(url)) navigate(RootNavigationScreenNames.webView, { url });
  else links.open(url).catch(() => {});
}

/** Gives what draws the pieces of a parsed text inside a text element, whose look they take. */
export function useTransformParsedToElements() {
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
                testID="Text__Link"
                // In the browser the address makes it a link for the keyboard and for a new tab.
                {...{ href: content }}
                accessibilityRole="link"
                style={{ color: linkColor, textDecorationLine: 'underline' }}
                onPress={(event) => {
                  event?.preventDefault();
                  openPage(content);
                }}
              >
                {content}
              </StyledText>
            );
          default:
            return null;
        }
      }),
    [linkColor],
  );
}
