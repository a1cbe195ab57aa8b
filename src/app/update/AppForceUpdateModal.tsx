/*
 * Covers the whole app with a dialog that asks for an update and offers one button, which leads to
 * the app's store page. Showing it or not is up to whoever renders it, as it holds no state of its
 * own. Its colours come from the theme and the app's name from the settings.
 */
import { useTranslation } from 'react-i18next';
import { Modal, View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectAppName } from '@/core/settings/selectors';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { openAppInStore } from './openAppInStore';

/**
 * Shown as it is, without translation; the tests find the button by this name.
 */
const UPDATE = 'Update';

/**
 * Without a theme the themed colours fall back to white. The box fills the screen's width less 24
 * on either side, up to 344: a screen 360 wide leaves it 312.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    screen: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 24,
      backgroundColor: 'rgba(0, 0, 0, 0.84)',
    },
    box: {
      alignItems: 'center',
      width: '100%',
      maxWidth: 344,
      paddingTop: 32,
      paddingBottom: 20,
      paddingHorizontal: 20,
      borderRadius: 20,
      backgroundColor: '#1f2127',
    },
    heading: { marginTop: 16, fontSize: 19, lineHeight: 26, textAlign: 'center' },
    message: {
      marginTop: 8,
      fontSize: 15,
      lineHeight: 22,
      textAlign: 'center',
      color: theme?.colors.white70 ?? 'white',
    },
    button: { alignSelf: 'stretch', marginTop: 24 },
    buttonLook: { backgroundColor: 'rgba(255, 255, 255, 0.1)' },
    accent: { color: theme?.colors.base ?? 'white' },
  });

/** Stays until the app has been replaced by a newer one: nothing closes it. */
export function AppForceUpdateModal() {
  const { t } = useTranslation();
  const appName = useSelector(selectAppName);
  const looks = useThemedStyles(styles);
  // Used twice: as the visible title, and as the name a screen reader gives the dialog.
  const heading = t('common.updateRequired');

  // No onRequestClose is passed, so Android's back button has nothing to call. The orientations
  // are listed because iOS otherwise keeps a modal in portrait.
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      accessibilityLabel={heading}
    >
      <View style={looks.screen}>
        <View style={looks.box}>
          <Icon name="Download" width={40} color={looks.accent.color} />
          <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
            {heading}
          </StyledText>
          <StyledText style={looks.message}>{t('common.updateAppRequired', { appName })}</StyledText>
          <Button
            testID="ForceUpdate__UpdateButton"
            outerContainerStyles={looks.button}
            containerStyle={looks.buttonLook}
            textStyle={looks.accent}
            onPress={openAppInStore}
          >
            {UPDATE}
          </Button>
        </View>
      </View>
    </Modal>
  );
}
