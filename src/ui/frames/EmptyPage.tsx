/*
 * Fills a page that has nothing else to show with an icon, a title, a description and what the
 * caller adds beneath, leaving out what isn't given. The title and the description are also
 * announced, as long as no other page lies over this one.
 */
import type { ReactNode } from 'react';
import { useAnnouncement } from '@/platform/announce';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface EmptyPageProps {
  icon?: ReactNode;
  title?: string;
  description?: string;
  /** What the viewer can do about it. */
  children?: ReactNode;
  testID?: string;
}

/**
 * `flexGrow` stretches the contents to the scroll view's height, without which they would stand at
 * the top, and still lets them grow beyond it.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 25, padding: 23 },
    title: { ...theme?.fonts.bold, fontSize: 20, lineHeight: 26, textAlign: 'center' },
    description: { maxWidth: 300, fontSize: 15, lineHeight: 22, textAlign: 'center', opacity: 0.6 },
  });

export function EmptyPage({ icon, title, description, children, testID }: EmptyPageProps) {
  const looks = useThemedStyles(styles);
  // The title is spoken before the description because its call comes first.
  const announced = useAnnouncement(title);
  useAnnouncement(description);
  return (
    // Large texts need more than the page's height.
    <ScrollViewRef
      {...announced}
      alwaysBounceVertical={false}
      contentContainerStyle={looks.page}
      testID={testID}
    >
      {icon}
      {!!title && (
        <StyledText accessibilityRole="header" style={looks.title}>
          {title}
        </StyledText>
      )}
      {!!description && <StyledText style={looks.description}>{description}</StyledText>}
      {children}
    </ScrollViewRef>
  );
}
