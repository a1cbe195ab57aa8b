/*
 * Places the plan form either on a full page or in a sheet with a shade behind it, and lays the
 * dialog for prepaid codes over both. The wrapper owns the dialog's state and passes down only the
 * function that opens it. It also decides where the viewer goes next: closing the sheet returns to
 * the screen below or leaves the payment, and a redeemed code closes the sheet or, from the page,
 * leads to the account.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { ProfileSettingsOptions } from '@/core/navigation/ProfileSettingsOptions';
import { NO_REDIRECT, useRedirectStateContext } from '@/core/navigation/redirectState';
import { RootNavigationScreenNames, TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import { RedeemCodeModal } from '@/payment/prepaid/RedeemCodeModal';
import { useBackKey } from '@/payment/useBackKey';
import { useLeavePayment } from '@/payment/useLeavePayment';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/modals/Sheet';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { PlanFormInner } from './PlanFormInner';

const FADE = 200;

/**
 * The sheet takes 85% of the height, so a strip of the shade stays free above it to be pressed.
 */
const looks = createStyles({
  page: { flex: 1, backgroundColor: 'white' },
  column: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 600 },
  popup: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  sheet: { height: '85%', borderTopLeftRadius: 35, borderTopRightRadius: 35 },
  titleRow: { flexDirection: 'row', alignItems: 'center', paddingLeft: 24, paddingRight: 12 },
  title: { flex: 1, fontSize: 20, lineHeight: 26, color: 'black' },
});

/** The plan form, as a page or as a sheet over the screen that the viewer came from. */
export function PlanFormWrapper({ popup }: { popup?: boolean }) {
  // Kept above the form, so the dialog is a sibling of the page or sheet and not bound by its
  // layout.
  const [isRedeeming, setIsRedeeming] = useState(false);
  const closeSheet = useCloseSheet();
  const showAccount = useShowAccount();
  const openRedeemCodeModal = () => setIsRedeeming(true);

  return (
    <>
      {popup ? (
        <PlanSheet onClose={closeSheet} openRedeemCodeModal={openRedeemCodeModal} />
      ) : (
        <View style={looks.page}>
          <SafeAreaInset active>
            <View style={looks.column}>
              <PlanFormInner openRedeemCodeModal={openRedeemCodeModal} />
            </View>
          </SafeAreaInset>
        </View>
      )}
      {isRedeeming && (
        <RedeemCodeModal
          onClose={() => setIsRedeeming(false)}
          onRedeemSuccess={popup ? closeSheet : showAccount}
        />
      )}
    </>
  );
}

interface PlanSheetProps {
  onClose: () => void;
  openRedeemCodeModal: () => void;
}

/**
 * The shade, the close button, the sheet itself and the back key all end in `onClose`. The shade
 * is hidden from screen readers and from the tab order, as the labelled button does the same.
 */
function PlanSheet({ onClose, openRedeemCodeModal }: PlanSheetProps) {
  const { t } = useTranslation();
  // The ref keeps one animated value across renders. A new one each time would start the fade over
  // from 0.
  const opacity = useRef(new Animated.Value(0)).current;
  useBackKey(onClose);

  useEffect(() => {
    // Fades the shade alone; the sheet isn't inside the animated view. The native driver can run
    // this because only opacity changes.
    Animated.timing(opacity, { toValue: 1, duration: FADE, useNativeDriver: true }).start();
  }, [opacity]);

  return (
    <View style={looks.popup}>
      <Animated.View style={[StyleSheet.absoluteFill, looks.shade, { opacity }]}>
        <Pressable
          testID="PlanSelector__Backdrop"
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={{ flex: 1 }}
        />
      </Animated.View>
      <Sheet onClose={onClose} style={looks.sheet}>
        <View style={looks.titleRow}>
          <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
            {t('planSelector.selectPlan')}
          </StyledText>
          <IconButton
            enablePressOffline
            icon={<Icon name="Close" color="black" />}
            accessibilityLabel={t('common.close')}
            onPress={onClose}
            testID="AuthRegister__PlanFormCloseButton"
          />
        </View>
        <PlanFormInner hideHeader openRedeemCodeModal={openRedeemCodeModal} />
      </Sheet>
    </View>
  );
}

/** The browser's forward brings the sheet back over its title, but not the note of where the viewer came from. */
function useCloseSheet() {
  const { redirectState } = useRedirectStateContext();
  const navigation = useNavigation();
  const leave = useLeavePayment();
  // Going back is right only if no redirect is noted and the parent navigator has a screen
  // underneath. With index 1 and no redirect the sheet is popped; with index 0, or without a
  // parent, there is nothing below to return to, so `leave` picks the way out.
  return () => {
    // Read at the moment of closing, not while rendering, so it reflects the stack as it is then.
    const liesOverScreen = !!navigation.getParent()?.getState().index;
    if (redirectState === NO_REDIRECT && liesOverScreen) navigation.goBack();
    else leave();
  };
}

/** There the new plan shows. */
function useShowAccount() {
  // With `pop`, a main screen already in the stack is returned to, and what lies above it is
  // removed, where otherwise a second main screen could be pushed.
  const navigation = useNavigation();
  return () =>
    navigation.navigate(
      RootNavigationScreenNames.main,
      { screen: TabBarNavigatorScreenNames.moreTab, params: { screen: ProfileSettingsOptions.ACCOUNT } },
      { pop: true },
    );
}
