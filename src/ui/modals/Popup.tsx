/*
 * Shows a titled box in the middle of a transparent modal, over the page that opened it. The back
 * key and the backdrop both lead to onClose and hide nothing themselves, so the owner has to set
 * isVisible to false in answer.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { Backdrop } from './Backdrop';
import { ScreenModal } from './ScreenModal';

interface PopupProps {
  isVisible: boolean;
  header: string;
  onClose: () => void;
  content: ReactNode;
  actionButtons?: ReactNode;
}

/**
 * Works without a theme: Number(undefined) is NaN, which || 0 turns into square corners, and
 * spreading a missing bold font adds nothing.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
    box: {
      width: '100%',
      maxWidth: 440,
      maxHeight: '100%',
      padding: 24,
      gap: 12,
      borderRadius: Number(theme?.global.radius) || 0,
      backgroundColor: 'white',
    },
    header: { ...theme?.fonts.bold, fontSize: 18, lineHeight: 24, color: '#101010' },
    actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 8 },
  });

/**
 * The backdrop stands before the box among the children, so the box is drawn over it. An empty
 * header leaves out the title line.
 */
export function Popup({ isVisible, header, onClose, content, actionButtons }: PopupProps) {
  const looks = useThemedStyles(styles);

  return (
    <ScreenModal
      visible={isVisible}
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
      label={header}
    >
      <View style={looks.screen}>
        <Backdrop onClose={onClose} />
        <View style={looks.box}>
          {!!header && <StyledText style={looks.header}>{header}</StyledText>}
          {content}
          {actionButtons && <View style={looks.actions}>{actionButtons}</View>}
        </View>
      </View>
    </ScreenModal>
  );
}
