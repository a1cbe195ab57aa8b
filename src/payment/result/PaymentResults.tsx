import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSendActionObj } from '@/common/useSendAction';
import { useBackKey } from '@/payment/useBackKey';
import { Button } from '@/ui/buttons/Button';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ResultCard } from './ResultCard';
import { usePaymentStatusActions } from './usePaymentStatusActions';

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
  buttonBody: { height: 50 },
} as const;

function PaymentResult({ icon, color, heading, text, action }: PaymentResultProps) {
  const { sendAction: finish, isLoading } = useSendActionObj(usePaymentStatusActions());
  // Behind this screen there is only what led to it.
  useBackKey(finish);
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
        loading={isLoading}
        onPress={finish}
        outerContainerStyles={looks.button}
        containerStyle={looks.buttonBody}
      >
        {action}
      </Button>
    </ResultCard>
  );
}
