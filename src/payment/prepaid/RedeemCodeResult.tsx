/*
 * Shows how the redeeming of a prepaid code ended. The caller passes the outcome as a flag, which
 * picks the icon, the heading and the text. After a success the text is built from the user's
 * details in the store, so it follows them when they change. The button hands control back to the
 * caller.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserDetails } from '@/core/user/selectors';
import { describeNewPlan, useReadPlan } from '@/payment/result/newPlan';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';

interface RedeemCodeResultProps {
  isError: boolean;
  /**
   * Called after a failure as well as after a success, so the caller decides where to go next.
   */
  onOk: () => void;
}

const looks = {
  result: { alignItems: 'center' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 88,
    marginBottom: 24,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 44,
  },
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center' },
  text: { marginTop: 8, marginBottom: 32, fontSize: 15, lineHeight: 23, textAlign: 'center', opacity: 0.7 },
  button: { minHeight: 50, minWidth: 200 },
} as const;

export function RedeemCodeResult({ isError, onOk }: RedeemCodeResultProps) {
  const { t } = useTranslation();
  const details = useSelector(selectUserDetails);
  // Runs after a failure too, because a hook can't be made to depend on isError.
  useReadPlan();

  return (
    <View style={looks.result}>
      <View style={looks.badge}>
        <Icon name={isError ? 'Close' : 'Check'} width={44} />
      </View>
      <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
        {t(isError ? 'planSelector.failureRedeemHeader' : 'planSelector.successRedeem')}
      </StyledText>
      <StyledText style={looks.text}>
        {isError ? t('planSelector.failureRedeem') : describeNewPlan(details)}
      </StyledText>
      <Button
        enablePressOffline
        onPress={onOk}
        containerStyle={looks.button}
        testID="RedeemPin__ResultOkButton"
      >
        {t('common.OK')}
      </Button>
    </View>
  );
}
