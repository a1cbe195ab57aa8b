/*
 * Shows the current subscription's plan and, below it, how it is paid. The subscription and the
 * card number are fetched separately, and the plan card gets the refresh function to load the
 * subscription again.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useFetchAction } from '@/common/useFetchAction';
import { getCard } from '@/payment/subscription/service';
import { useFetchCurrentSubscription } from '@/payment/subscription/useFetchCurrentSubscription';
import { SettingsSubheader } from '@/ui/rows/SettingsSubheader';
import { SubscriptionPaymentMethod } from './SubscriptionPaymentMethod';
import { SubscriptionPlanCard } from './SubscriptionPlanCard';

export function SubscriptionDetails() {
  const { t } = useTranslation();
  const { subscription, isLoading, refresh } = useFetchCurrentSubscription();
  const [cardNumber] = useFetchAction(getCard);
  // Missing while no subscription is there, which hides the payment method. The card number isn't
  // part of that condition, so the method can appear before the number does.
  const gateway = subscription?.gateway;

  return (
    <View>
      <SettingsSubheader>{t('subscription.heading')}</SettingsSubheader>
      <SubscriptionPlanCard isLoading={isLoading} subscription={subscription} refreshSubscription={refresh} />
      {gateway && <SubscriptionPaymentMethod cardNumber={cardNumber} gateway={gateway} />}
    </View>
  );
}
