/*
 * Waits with the customer until the payment shows as confirmed in the store, then opens the
 * success screen. One countdown decides both what is shown and when to give up: the visible clock
 * runs out first and the wording changes, and at zero the backend is asked a last time before the
 * failure screen opens. While another screen is in front, the countdown stands still and neither
 * result is opened.
 */
import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { useAskBeforeCancel } from '@/payment/checkout/useAskBeforeCancel';
import { checkPayments } from '@/payment/confirmation/checkPayments';
import type { WithPayment } from '@/payment/confirmation/keepPayment';
import { selectPayment } from '@/payment/confirmation/paymentReducer';
import { isWebPayment, type Payment } from '@/payment/confirmation/records';
import { MAX_CALLS_TIME, MAX_TIMER_TIME } from '@/payment/polling';
import { Loader } from '@/ui/common/Loader';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { ResultCard } from './ResultCard';

const looks = {
  picture: { alignItems: 'center', justifyContent: 'center', width: 88, height: 88 },
  spinner: { transform: [{ scale: 1.75 }] },
  time: { position: 'absolute', fontSize: 14, lineHeight: 18, color: 'black' },
  warnings: { marginTop: 24, gap: 4 },
  warning: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.errorOnWhite },
} as const;

/** Shows how long the backend takes to confirm the payment, and goes on only when it has said so. */
export function PaymentInProgress() {
  const { t } = useTranslation();
  const { params: payment } = useRoute<RouteProp<{ progress: Payment }>>();
  const isFocused = useIsFocused();
  const second = useInProgressCountdown(isFocused);
  // The countdown covers more time than the clock shows. If the whole wait were 180 seconds and
  // the clock 60, second 180 would show 60, while second 120 would show 0 and switch to the late
  // wording with 120 seconds still to go.
  const shownSeconds = second - (MAX_CALLS_TIME - MAX_TIMER_TIME);
  const isLate = shownSeconds <= 0;
  useShowResult(payment, isFocused, second <= 0);

  return (
    <>
      <ResultCard
        picture={
          <View style={looks.picture}>
            <Loader size="large" style={looks.spinner} />
            {!isLate && (
              <StyledText weight="bold" style={looks.time}>
                {secondsToMinutesLabel(shownSeconds)}
              </StyledText>
            )}
          </View>
        }
        heading={t(isLate ? 'payment.processing.timeoutHeader' : 'payment.processing.heading')}
        text={isLate ? t('payment.processing.timeoutMessage') : undefined}
      >
        <View style={looks.warnings}>
          <StyledText weight="bold" style={looks.warning}>
            {t('payment.processing.dontRefreshMessage')}
          </StyledText>
          <StyledText weight="bold" style={looks.warning}>
            {t('payment.processing.dontInitNewPaymentMessage')}
          </StyledText>
        </View>
      </ResultCard>
      {isWebPayment(payment.purchase) && <CancelQuestion />}
    </>
  );
}

/** Seconds until a payment counts as unconfirmed; they stand still while the screen isn't in front. */
function useInProgressCountdown(isRunning: boolean) {
  const [second, setSecond] = useState(MAX_CALLS_TIME);

  useEffect(() => {
    if (!isRunning) return;
    // The updater works from the current value, so the timer needn't be rebuilt at each tick. At 0
    // it stays at 0.
    const timer = setInterval(() => setSecond((current) => Math.max(0, current - 1)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);

  return second;
}

/** 125 gives "2:05". */
const secondsToMinutesLabel = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/**
 * A component of its own because a hook can't be called conditionally: rendering it just for web
 * payments limits the question to them.
 */
function CancelQuestion() {
  useAskBeforeCancel();
  return null;
}

/** Opens the result's screen, once: after the last second only when a last question brings nothing new. */
function useShowResult(payment: Payment, isFocused: boolean, isTimeUp: boolean) {
  const navigation = useNavigation();
  const store = useStore<WithPayment>();
  // Looks for this very payment, so that the confirmation of another one doesn't open the success
  // screen.
  const selectIsConfirmed = (state: WithPayment) => selectPayment(state, payment)?.stage === 'confirmed';
  const isConfirmed = useSelector(selectIsConfirmed);

  useEffect(() => {
    if (isFocused && isConfirmed) navigation.navigate(RegisterScreenNames.paymentSuccess);
  }, [isFocused, isConfirmed, navigation]);

  useEffect(() => {
    if (!isFocused || !isTimeUp || isConfirmed) return;
    // Cleared when the effect is cleaned up, for example because the confirmation arrives or the
    // screen loses focus while the last question is under way. Its answer then no longer opens the
    // failure screen.
    let isWaiting = true;
    checkPayments(store).then(() => {
      // Reads the store afresh, since isConfirmed still holds the value from before the question.
      if (!isWaiting || selectPayment(store.getState(), payment)?.stage === 'confirmed') return;
      navigation.navigate(RegisterScreenNames.paymentFailed, payment);
    });
    return () => {
      isWaiting = false;
    };
  }, [payment, isFocused, isTimeUp, isConfirmed, store, navigation]);
}
