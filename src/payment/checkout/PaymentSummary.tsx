/*
 * Shows the chosen plan with its billing and total, and starts the web checkout at the press of
 * the button. Plan and price come with the route, put there by usePaymentProceed, and go on
 * unchanged to startAttributedCheckout. That one creates the checkout and opens the web page's
 * screen; until then isLoading keeps the button in its loading state.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserHasSubscription } from '@/core/user/selectors';
import { describeBilling } from '@/payment/plans/describeBilling';
import { formatPrice } from '@/payment/plans/money';
import { OrderedPlan } from '@/payment/plans/OrderedPlan';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Trans } from '@/ui/common/Trans';
import { RegisterHeader } from '@/ui/frames/RegisterHeader';
import { Icon } from '@/ui/icons/Icon';
import { colors } from '@/ui/theme/fixedStyles';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { useAttributedCheckout } from './useAttributedCheckout';

/**
 * Both travel as whole objects, so the summary has nothing to fetch. The price is the plan's
 * attributedCheckoutPrice, picked before the screen is opened.
 */
interface PaymentSummaryParams {
  selectedPlan: PlanOption;
  selectedPrice: PlanPrice;
}

const GREY = 'rgba(0, 0, 0, 0.6)';

/**
 * In the row of the total, the label grows and so pushes the price to the right edge; when large
 * text leaves no room for both, the price wraps to a line of its own. The note instead fills what
 * the icon leaves and breaks within itself.
 */
const looks = createStyles({
  header: { padding: 24 },
  sheet: {
    flex: 1,
    alignItems: 'center',
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: 'white',
  },
  scroll: { width: '100%', maxWidth: 600 },
  content: { padding: 24, gap: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  fill: { flex: 1 },
  wrapped: { flexWrap: 'wrap' },
  wide: { flexGrow: 1 },
  note: { fontSize: 14, lineHeight: 21, color: GREY },
  divider: { height: 1, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
  total: { fontSize: 20, lineHeight: 28, color: 'black' },
  button: { minHeight: 50 },
});

/** The order, before the web page takes over. */
export function PaymentSummary() {
  const { t } = useTranslation();
  // The key 'summary' only serves to give the params a type; it isn't the name of a screen.
  const { selectedPlan, selectedPrice } = useRoute<RouteProp<{ summary: PaymentSummaryParams }>>().params;
  const { startAttributedCheckout, isLoading } = useAttributedCheckout();
  const hasSubscription = useSelector(selectUserHasSubscription);
  // For a viewer who already has a subscription the note also asks to cancel the current one, so
  // icon and text take the error colour. The bold price inside the note is given the same colour,
  // to match the words around it.
  const noteColor = hasSubscription ? colors.errorOnWhite : GREY;
  // Formatted once for the plan, the total and the note, so that the three can't differ.
  const price = formatPrice(selectedPrice);

  return (
    <SafeAreaInset active>
      <View style={looks.header}>
        <RegisterHeader title="Summary" variant="dark" />
      </View>
      <View style={looks.sheet}>
        <ScrollViewRef style={looks.scroll} contentContainerStyle={looks.content}>
          <OrderedPlan
            name={selectedPlan.name}
            billing={describeBilling(t, selectedPrice.intervalMultiplier, selectedPrice.interval)}
            price={price}
          />
          <View style={looks.divider} />
          <View style={[looks.row, looks.wrapped]}>
            <StyledText weight="bold" style={[looks.total, looks.wide]}>
              {t('orderSummary.total')}
            </StyledText>
            <StyledText weight="bold" style={looks.total}>
              {price}
            </StyledText>
          </View>
          <View style={looks.row}>
            <Icon name="Info" width={20} color={noteColor} />
            <StyledText style={[looks.note, looks.fill, { color: noteColor }]}>
              {hasSubscription && `${t('orderSummary.cancelCurrentSubscription')} `}
              <Trans
                i18nKey="orderSummary.billingInfo"
                values={{ price }}
                components={{ 1: <StyledText weight="bold" style={{ color: noteColor }} /> }}
              />
            </StyledText>
          </View>
          <Button
            testID="PaymentSummary__PayButton"
            variant="cta"
            loading={isLoading}
            onPress={() => startAttributedCheckout(selectedPlan, selectedPrice)}
            containerStyle={looks.button}
          >
            {t('orderSummary.cta')}
          </Button>
        </ScrollViewRef>
      </View>
    </SafeAreaInset>
  );
}
