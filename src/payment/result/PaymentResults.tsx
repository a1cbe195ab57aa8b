/*
 * Shows the end of a payment as one of three results: confirmed, declined or not confirmed in
 * time. The screens choose a set of icon, colour and text keys, and a shared component draws it in
 * a card with one button. The failure screen keeps watching the payment in the store, so it can
 * still turn into a success while it is open.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import type { WithPayment } from '@/payment/confirmation/keepPayment';
import { selectPayment } from '@/payment/confirmation/paymentReducer';
import type { Payment } from '@/payment/confirmation/records';
import { useBackKey } from '@/payment/useBackKey';
import { useLeavePayment } from '@/payment/useLeavePayment';
import { Button } from '@/ui/buttons/Button';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { useReadPlan } from './newPlan';
import { ResultCard } from './ResultCard';

interface Result {
  icon: IconName;
  /**
   * Fills the round badge behind the icon.
   */
  color: string;
  /** The keys of its texts. */
  heading: string;
  text: string;
  action: string;
}

const success: Result = {
  icon: 'Check',
  color: '#1f9d61',
  heading: 'payment.success.mobileHeading',
  text: 'payment.success.mobileDescription',
  action: 'payment.success.mobileCta',
};
const declined: Result = {
  icon: 'Close',
  color: '#d13b33',
  heading: 'payment.failure.mobileHeading',
  text: 'payment.failure.tryAgain',
  action: 'common.goHome',
};
/**
 * Repeats the late wording of the waiting screen, so the customer isn't told of a failure that
 * nobody has reported.
 */
const unconfirmed: Result = {
  icon: 'Clock',
  color: '#c4871a',
  heading: 'payment.processing.timeoutHeader',
  text: 'payment.processing.timeoutMessage',
  action: 'common.goHome',
};

export function PaymentSuccess() {
  useReadPlan();
  return <PaymentResult {...success} />;
}

/**
 * Also for payments that nobody has confirmed in time: they may still go through, and must not be repeated. Without a
 * payment it takes the word of whoever has opened it.
 */
export function PaymentFailed() {
  const { params: payment } = useRoute<RouteProp<{ result: Payment | undefined }>>();
  // Without a payment in the route's params the stage is taken as declined.
  const stage = useSelector((state: WithPayment) =>
    payment ? selectPayment(state, payment)?.stage : 'declined',
  );
  // A confirmation that comes late replaces the failure on the spot, without navigation.
  if (stage === 'confirmed') return <PaymentSuccess />;
  // Only a stage of 'declined' is called a failure. A payment that is still open, or that the
  // store doesn't hold, gets the unconfirmed wording.
  return <PaymentResult {...(stage === 'declined' ? declined : unconfirmed)} />;
}

const looks = {
  badge: { alignItems: 'center', justifyContent: 'center', width: 88, height: 88, borderRadius: 44 },
  button: { alignSelf: 'stretch', marginTop: 28 },
  buttonBody: { minHeight: 50 },
} as const;

function PaymentResult({ icon, color, heading, text, action }: Result) {
  const { t } = useTranslation();
  // Shared by the button and the back key, so both ways out lead to the same place.
  const leave = useLeavePayment();
  // Behind this screen there is only what led to it.
  useBackKey(leave);
  return (
    <ResultCard
      picture={
        <View style={[looks.badge, { backgroundColor: color }]}>
          <Icon name={icon} width={44} />
        </View>
      }
      heading={t(heading)}
      text={t(text)}
    >
      <Button
        testID="PaymentResult__ContinueButton"
        variant="cta"
        enablePressOffline
        onPress={leave}
        outerContainerStyles={looks.button}
        containerStyle={looks.buttonBody}
      >
        {t(action)}
      </Button>
    </ResultCard>
  );
}
