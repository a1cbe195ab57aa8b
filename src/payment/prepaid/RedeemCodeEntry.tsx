import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { CELL_COUNT_PREPAID_PIN, CodeInputType } from '@/common/constants';
import { selectUserHasAssignedPlan, selectUserPlan } from '@/core/user/selectors';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { Button } from '@/ui/buttons/Button';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { StyledText } from '@/ui/theme/StyledText';
import { handleRedeemError } from './handleRedeemError';
import { redeemPrepaidPin } from './service';

interface RedeemCodeEntryProps {
  onCancel: () => void;
  onRedeemSuccess: () => void;
}

const looks = {
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center' },
  note: { marginTop: 8, fontSize: 14, lineHeight: 21, textAlign: 'center', opacity: 0.7 },
  code: { marginTop: 32 },
  error: { marginVertical: 12, textAlign: 'center' },
  buttons: { gap: 12 },
  button: { height: 50 },
} as const;

export function RedeemCodeEntry({ onCancel, onRedeemSuccess }: RedeemCodeEntryProps) {
  const { t } = useTranslation();
  // A first attempt without an answer may have brought a plan by the time of the second.
  const [formerPlan] = useState(useSelector(selectUserPlan));
  const hasPlan = useSelector(selectUserHasAssignedPlan);
  const [pin, setPin] = useState('');
  const [attempt, isSending] = useOneAttempt();
  // Its plan is yet to come, so the button goes on working.
  const [isAccepted, setIsAccepted] = useState(false);
  const [error, setError] = useState('');

  const change = (typed: string) => {
    setError('');
    setPin(typed);
  };

  const redeem = () => {
    if (pin.length < CELL_COUNT_PREPAID_PIN) return setError('errors.toShortCode');
    attempt(async () => {
      try {
        const { success } = await redeemPrepaidPin(pin, formerPlan);
        setIsAccepted(success);
        if (success) onRedeemSuccess();
        else setError(handleRedeemError());
      } catch (failure) {
        setError(handleRedeemError(failure));
      }
    });
  };

  return (
    <View>
      <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
        {t('planSelector.enterRedeemCode')}
      </StyledText>
      {hasPlan && <StyledText style={looks.note}>{t('planSelector.subscriptionWillBeCancelled')}</StyledText>}
      <View style={looks.code}>
        <CodeInput
          autofocus
          type={CodeInputType.PIN_MANAGE}
          cellCount={CELL_COUNT_PREPAID_PIN}
          keyboardType="default"
          value={pin}
          setValue={change}
          accessibilityLabel={t('planSelector.enterRedeemCode')}
          testID="RedeemPin__CodeInput"
        />
      </View>
      <ErrorText style={looks.error}>{error && t(error)}</ErrorText>
      <View style={looks.buttons}>
        <Button
          loading={isSending || isAccepted}
          disabled={!!error}
          onPress={redeem}
          containerStyle={looks.button}
          testID="RedeemPin__RedeemButton"
        >
          {t('planSelector.redeemCode')}
        </Button>
        <Button
          variant="secondary"
          enablePressOffline
          onPress={onCancel}
          containerStyle={looks.button}
          testID="RedeemPin__CancelButton"
        >
          {t('common.cancel')}
        </Button>
      </View>
    </View>
  );
}
