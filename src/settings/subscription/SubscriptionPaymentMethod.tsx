/*
 * Shows how a subscription is paid, in a form picked by the gateway's `card` value: a button for
 * changing the payment method, a card number, or nothing at all. Pressing the button doesn't start
 * the change yet; it opens a sheet that asks first, and the sheet's continue button leads on to
 * the function from `useRazorpayPayment`. Whether the sheet is open is state of the button
 * component, and the sheet reports back to it through callbacks.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { PaymentGateway } from '@/common/account';
import { useRazorpayPayment } from '@/payment/checkout/useRazorpayPayment';
import { getGateway } from '@/payment/gateways';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { BottomModal } from '@/ui/modals/BottomModal';
import { SettingsSubheader } from '@/ui/rows/SettingsSubheader';
import { StyledText } from '@/ui/theme/StyledText';

const looks = {
  block: { marginTop: 20 },
  button: { alignSelf: 'flex-start' },
  cardNumber: { fontSize: 13, lineHeight: 18, letterSpacing: 3 },
  sheet: { backgroundColor: '#202020' },
  question: { paddingHorizontal: 24, paddingBottom: 24, gap: 12 },
  picture: { alignSelf: 'center' },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
  message: { marginBottom: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', opacity: 0.7 },
} as const;

interface SubscriptionPaymentMethodProps {
  cardNumber?: string;
  gateway: PaymentGateway;
}

export function SubscriptionPaymentMethod({ cardNumber, gateway }: SubscriptionPaymentMethodProps) {
  const { t } = useTranslation();
  const { card } = getGateway(gateway);
  const canChange = card === 'change';
  // A gateway with 'change' needs no number, as its button is drawn without one. For the others a
  // missing number takes the whole block away, subheader included, so there is no heading over an
  // empty row. With `cardNumber` 4242, 'number' prints 4242 as it stands, and a remaining kind
  // prints **** **** **** 4242.
  if (card === 'nothing' || (!canChange && !cardNumber)) return null;

  return (
    <View style={looks.block}>
      <SettingsSubheader>{t('subscription.paymentMethod')}</SettingsSubheader>
      {canChange ? (
        <ChangePaymentMethodButton />
      ) : (
        <StyledText color="grey" style={looks.cardNumber}>
          {card === 'number' ? cardNumber : `**** **** **** ${cardNumber}`}
        </StyledText>
      )}
    </View>
  );
}

function ChangePaymentMethodButton() {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  // `isProcessing` feeds the button's `loading`, which also disables it, so a second change can't
  // be started here while one is running.
  const [, isProcessing, changePaymentMethod] = useRazorpayPayment();

  const proceed = () => {
    // Close the sheet first; it doesn't close itself on submit and would otherwise stay over the
    // page while the payment runs.
    setIsAsking(false);
    changePaymentMethod();
  };

  return (
    <>
      <Button
        testID="ProfileAccount__ChangePaymentMethodButton"
        variant="secondary"
        onPress={() => setIsAsking(true)}
        loading={isProcessing}
        outerContainerStyles={looks.button}
      >
        {t('subscription.actions.changePaymentMethod')}
      </Button>
      <ConfirmPaymentMethodChangeModal
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        onSubmit={proceed}
      />
    </>
  );
}

interface ConfirmPaymentMethodChangeModalProps {
  isOpen: boolean;
  onClose: () => void;
  onSubmit: () => void;
}

/**
 * `onClose` serves both the sheet's own closing and the cancel button. Cancel is marked
 * `enablePressOffline`, so the question can be left without a connection, while continue isn't and
 * shows the connection notice instead of submitting.
 */
function ConfirmPaymentMethodChangeModal({
  isOpen,
  onClose,
  onSubmit,
}: ConfirmPaymentMethodChangeModalProps) {
  const { t } = useTranslation();
  const title = t('subscription.actions.changePaymentMethod');
  return (
    <BottomModal isVisible={isOpen} onClose={onClose} label={title} isStill sheetStyle={looks.sheet}>
      <View style={looks.question}>
        <Icon name="Card" width={72} opacity={0.7} style={looks.picture} />
        <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
          {title}
        </StyledText>
        <StyledText style={looks.message}>{t('subscription.changePaymentMethodMessage')}</StyledText>
        <Button testID="PaymentMethodModal__ContinueButton" onPress={onSubmit}>
          {t('common.continue')}
        </Button>
        <Button
          testID="PaymentMethodModal__CancelButton"
          variant="secondary"
          enablePressOffline
          onPress={onClose}
        >
          {t('common.cancel')}
        </Button>
      </View>
    </BottomModal>
  );
}
