/*
 * Lays out a payment's state as a white card in the middle of a page that can scroll: a picture, a
 * heading, an optional text and whatever the caller adds below. The heading and the text are also
 * joined into one announcement, whose props are spread on the card.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAnnouncement } from '@/platform/announce';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface ResultCardProps {
  picture: ReactNode;
  heading: string;
  text?: string;
  children?: ReactNode;
}

/**
 * The page takes its background from the theme, but the card is white in all themes. Its texts
 * therefore have fixed dark colours and wouldn't follow a dark theme.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    page: { flex: 1, backgroundColor: theme?.colors.background },
    content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
    card: {
      alignItems: 'center',
      width: '100%',
      maxWidth: 420,
      padding: 32,
      paddingHorizontal: 24,
      borderRadius: 24,
      backgroundColor: 'white',
    },
    heading: { marginTop: 24, fontSize: 20, lineHeight: 27, textAlign: 'center', color: 'black' },
    text: { marginTop: 8, fontSize: 15, lineHeight: 22, textAlign: 'center', color: 'rgba(0, 0, 0, 0.6)' },
  });

/** How a payment stands. */
export function ResultCard({ picture, heading, text, children }: ResultCardProps) {
  const looks = useThemedStyles(styles);
  // A missing text is filtered out before joining, so the heading then stands without a trailing
  // full stop. With both, "Done" and "Enjoy" become "Done. Enjoy".
  const announced = useAnnouncement([heading, text].filter(Boolean).join('. '));
  return (
    <View style={looks.page}>
      <SafeAreaInset active>
        <ScrollViewRef contentContainerStyle={looks.content}>
          <View {...announced} style={looks.card}>
            {picture}
            <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
              {heading}
            </StyledText>
            {!!text && <StyledText style={looks.text}>{text}</StyledText>}
            {children}
          </View>
        </ScrollViewRef>
      </SafeAreaInset>
    </View>
  );
}
