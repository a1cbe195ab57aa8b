import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectPayment } from '@/payment/confirmation/paymentReducer';
import { useBackKey } from '@/payment/useBackKey';
import { useLeavePayment } from '@/payment/useLeavePayment';
import { Button } from '@/ui/buttons/Button';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ResultCard } from './ResultCard';

export function PaymentSuccess() {
  const { t } = useTranslation();
  return (
    <PaymentResult
      icon="Check"
      color="#1f9d61"
      heading={t('payment.success.mobileHeading')}
      text={t('payment.success.mobileDescription')}
      action={t('payment.success.mobileCta')}
    />
  );
}

/** Also for payments that nobody has confirmed in time: they may still go through, and must not be repeated. */
export function PaymentFailed() {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<{ result: { isUnconfirmed?: boolean } | undefined }>>();
  if (useSelector(selectPayment)?.stage === 'confirmed') return <PaymentSuccess />;
  return params?.isUnconfirmed ? (
    <PaymentResult
      icon="Clock"
      color="#c4871a"
      heading={t('payment.processing.timeoutHeader')}
      text={t('payment.processing.timeoutMessage')}
      action={t('common.goHome')}
    />
  ) : (
    <PaymentResult
      icon="Close"
      color="#d13b33"
      heading={t('payment.failure.mobileHeading')}
      text={t('payment.failure.tryAgain')}
      action={t('common.goHome')}
    />
  );
}

interface PaymentResultProps {
  icon: IconName;
  color: string;
  heading: string;
  text: string;
  action: string;
}

const looks = {
  badge: { alignItems: 'center', justifyContent: 'center', width: 88, height: 88, borderRadius: 44 },
  button: { alignSelf: 'stretch', marginTop: 28 },
  buttonBody: { minHeight: 50 },
} as const;

function PaymentResult({ icon, color, heading, text, action }: PaymentResultProps) {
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
      heading={heading}
      text={text}
    >
      <Button
        variant="cta"
        enablePressOffline
        onPress={leave}
        outerContainerStyles={looks.button}
        containerStyle={looks.buttonBody}
      >
        {action}
      </Button>
    </ResultCard>
  );
}
