/*
 * Takes a prepaid code from the viewer and has it redeemed. Each attempt is kept in the store as a
 * payment before the request leaves, and the outcome then sets its stage. Errors are shown here,
 * but success isn't: RedeemCodeModal watches the stored payment and replaces this form once the
 * plan has come.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { CELL_COUNT_PREPAID_PIN, CodeInputType } from '@/common/constants';
import { isRefusedForGood } from '@/core/api/isRefusedForGood';
import { selectUserHasAssignedPlan, selectUserPlan } from '@/core/user/selectors';
import { beginPayment, setPaymentStage, type WithPayment } from '@/payment/confirmation/keepPayment';
import { useOneAttempt } from '@/payment/useOneAttempt';
import { Button } from '@/ui/buttons/Button';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { StyledText } from '@/ui/theme/StyledText';
import { handleRedeemError } from './handleRedeemError';
import { redeemPrepaidPin } from './service';

const looks = {
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center' },
  note: { marginTop: 8, fontSize: 14, lineHeight: 21, textAlign: 'center', opacity: 0.7 },
  // With room for an error.
  code: { minHeight: 96, marginTop: 32 },
  buttons: { gap: 12 },
  button: { minHeight: 50 },
} as const;

export function RedeemCodeEntry({ onCancel }: { onCancel: () => void }) {
  const { t } = useTranslation();
  // The store itself is needed, since the stages are set from an asynchronous callback and not
  // while rendering.
  const store = useStore<WithPayment>();
  // A first attempt without an answer may have brought a plan by the time of the second.
  const [formerPlan] = useState(useSelector(selectUserPlan));
  const hasPlan = useSelector(selectUserHasAssignedPlan);
  const [pin, setPin] = useState('');
  const [attempt, isSending] = useOneAttempt();
  // Its plan is yet to come, so the button goes on working.
  const [isAccepted, setIsAccepted] = useState(false);
  // Holds a translation key, not a text; it is translated where it is shown.
  const [error, setError] = useState('');

  // Typing clears the error, which also frees the button: it is disabled as long as an error
  // stands, so the same code can't be sent again without an edit.
  const change = (typed: string) => {
    setError('');
    setPin(typed);
  };

  const redeem = () => {
    // Leaves before a payment is begun, so a code that is too short puts nothing into the store.
    if (pin.length < CELL_COUNT_PREPAID_PIN) return setError('errors.toShortCode');
    attempt(async () => {
      // Begun before the request, so that the payment is already known if the answer gets lost.
      // The former plan goes along with it.
      const payment = beginPayment(store, { formerPlan });
      try {
        const { success } = await redeemPrepaidPin(pin);
        // 'made' means that the code was accepted, not that the plan is there; that is
        // 'confirmed', which this form never sets.
        setPaymentStage(store, payment, success ? 'made' : 'declined');
        setIsAccepted(success);
        // The backend may refuse in a regular answer as well, without an error to read a reason
        // from, so handleRedeemError gets none.
        if (!success) setError(handleRedeemError());
      } catch (failure) {
        // Without an answer nobody knows, and its plan may come.
        if (!isRefusedForGood(failure)) return setError('errors.somethingWentWrong');
        // Reached only for a final refusal. In the case above the stage stays as it was, because
        // 'declined' would claim to know that no plan will come.
        setPaymentStage(store, payment, 'declined');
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
          error={error && t(error)}
          accessibilityLabel={t('planSelector.enterRedeemCode')}
          testID="RedeemPin__CodeInput"
        />
      </View>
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
