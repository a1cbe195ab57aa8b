import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { RegisterScreenNames } from '@/core/navigation/screenNames';
import { MAX_CALLS_TIME, MAX_TIMER_TIME } from '@/payment/polling';
import { Loader } from '@/ui/common/Loader';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import {
  AttributedCheckoutPolling,
  type BoughtPlan,
  CheckoutPolling,
  type WebPayment,
} from './CheckoutPolling';
import { ResultCard } from './ResultCard';
import { secondsToMinutesLabel } from './secondsToMinutesLabel';
import { useInProgressCountdown } from './useInProgressCountdown';

const looks = {
  picture: { alignItems: 'center', justifyContent: 'center', width: 88, height: 88 },
  spinner: { transform: [{ scale: 1.75 }] },
  time: { position: 'absolute', fontSize: 14, lineHeight: 18, color: 'black' },
  warnings: { marginTop: 24, gap: 4 },
  warning: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.error },
} as const;

/** Asks the backend whether the payment went through, and goes on only when it says so. */
export function PaymentInProgress() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const payment = useRoute<RouteProp<{ payment: WebPayment | BoughtPlan }>>().params;
  const isFocused = useIsFocused();
  const second = useInProgressCountdown(isFocused);
  const isDeclined = useRef(false);
  const shownSeconds = second - (MAX_CALLS_TIME - MAX_TIMER_TIME);
  const isLate = shownSeconds <= 0;

  useEffect(() => {
    if (second > 0) return;
    navigation.navigate(RegisterScreenNames.paymentFailed, { isUnconfirmed: !isDeclined.current });
  }, [second, navigation]);

  const showSuccess = () => navigation.navigate(RegisterScreenNames.paymentSuccess);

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
      {'attributedCheckoutContextId' in payment ? (
        <AttributedCheckoutPolling
          payment={payment}
          isRunning={isFocused}
          onConfirm={showSuccess}
          onDecline={() => {
            isDeclined.current = true;
          }}
        />
      ) : (
        <CheckoutPolling {...payment} isRunning={isFocused} onConfirm={showSuccess} />
      )}
    </>
  );
}
