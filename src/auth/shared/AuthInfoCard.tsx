/*
 * Covers the screen with a dimmed modal and a white card that holds a title, a message and, while
 * loading, a spinner. The title and message are also handed to useAnnouncement as one text. There
 * is no state and no way to close it here: it shows for as long as the parent renders it.
 */
import { View } from 'react-native';
import { useAnnouncement } from '@/platform/announce';
import { Loader } from '@/ui/common/Loader';
import { ScreenModal } from '@/ui/modals/ScreenModal';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';

interface AuthInfoCardProps {
  title: string;
  subTitle: string;
  isLoading: boolean;
}

/**
 * The card is 320 wide but at most 80% of the screen: 288 on a screen of 360, the full 320 from
 * 400 on. Without a theme the radius would be NaN, which the fallback turns into 0.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    screen: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.7)',
    },
    card: {
      width: 320,
      maxWidth: '80%',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 24,
      paddingTop: 28,
      paddingBottom: 24,
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: 'white',
    },
    title: {
      ...theme?.fonts.bold,
      fontSize: 21,
      lineHeight: 27,
      textAlign: 'center',
      color: theme?.colors.background ?? colors.backgroundColor,
    },
    // Room for two lines, so that the card keeps its height when the message changes.
    subTitle: {
      minHeight: 40,
      fontSize: 14,
      lineHeight: 20,
      textAlign: 'center',
      color: 'rgba(64, 64, 64, 0.6)',
    },
  });

/** Stays until its owner takes it away. */
export function AuthInfoCard({ title, subTitle, isLoading }: AuthInfoCardProps) {
  const looks = useThemedStyles(styles);
  // A new subTitle changes this text as well, so the hook gets each new message. The props it
  // returns belong on the card.
  const announced = useAnnouncement(`${title}. ${subTitle}`);
  return (
    <ScreenModal label={title} transparent statusBarTranslucent animationType="fade">
      <View style={looks.screen}>
        <View {...announced} style={looks.card}>
          <StyledText style={looks.title}>{title}</StyledText>
          <StyledText style={looks.subTitle}>{subTitle}</StyledText>
          {isLoading && <Loader color={looks.title.color} />}
        </View>
      </View>
    </ScreenModal>
  );
}
