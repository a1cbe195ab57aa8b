/*
 * Gives the steps of the confirmation a common look: a title, a text below it and whatever the
 * step adds as children. The password, phone and social forms use it, and so do the choice of the
 * method and the note for accounts without one. It holds no state; the arrow appears when a step
 * passes `onBackPress`.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DEFAULT_ICON_BUTTON_HIT_SLOP } from '@/common/constants';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';

interface ConfirmationFrameProps {
  title: string;
  text: string;
  /** Leads to the choice of the method, when there is one. */
  onBackPress?: () => void;
  /**
   * The password and phone forms pass their own; the social form relies on the default.
   */
  backTestID?: string;
  children?: ReactNode;
}

/**
 * The arrow is positioned absolutely and takes no room from the title. The title's margin keeps
 * them apart: the 22 wide icon starts at 20 and ends at 42, while the title starts at 24 + 36 =
 * 60. The margin is on both sides, so the title stays centred.
 */
const looks = {
  frame: { paddingHorizontal: 24, paddingBottom: 32 },
  back: { position: 'absolute', zIndex: 1, left: 20, top: 0 },
  title: { marginHorizontal: 36, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  text: {
    marginTop: 12,
    marginBottom: 24,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    opacity: 0.7,
  },
} as const;

export function ConfirmationFrame({
  title,
  text,
  onBackPress,
  backTestID = 'AuthConfirmation__BackButton',
  children,
}: ConfirmationFrameProps) {
  const { t } = useTranslation();
  return (
    <View style={looks.frame}>
      {onBackPress && (
        <IconButton
          icon={<Icon name="BackArrow" width={22} />}
          accessibilityLabel={t('common.goBack')}
          onPress={onBackPress}
          enablePressOffline
          hitSlop={DEFAULT_ICON_BUTTON_HIT_SLOP}
          outerContainerStyles={looks.back}
          testID={backTestID}
        />
      )}
      <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
        {title}
      </StyledText>
      <StyledText style={looks.text}>{text}</StyledText>
      {children}
    </View>
  );
}
