import { type RouteProp, useRoute } from '@react-navigation/native';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserHasSubscription } from '@/core/user/selectors';
import { describeBilling } from '@/payment/plans/describeBilling';
import { formatPrice } from '@/payment/plans/money';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { Button } from '@/ui/buttons/Button';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { RegisterHeader } from '@/ui/frames/RegisterHeader';
import { Icon } from '@/ui/icons/Icon';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { SafeAreaInset } from '@/ui/theme/SafeAreaInset';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useAttributedCheckout } from './useAttributedCheckout';

interface PaymentSummaryParams {
  selectedPlan: PlanOption;
  selectedPrice: PlanPrice;
}

const GREY = 'rgba(0, 0, 0, 0.6)';

const styles = (theme: AppTheme | undefined) =>
  createStyles({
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
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 48,
      height: 48,
      borderRadius: 14,
      backgroundColor: theme?.colors.base,
    },
    name: { fontSize: 17, lineHeight: 24, color: 'black' },
    note: { fontSize: 14, lineHeight: 21, color: GREY },
    divider: { height: 1, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
    total: { fontSize: 20, lineHeight: 28, color: 'black' },
    button: { height: 50 },
  });

/** The order, before the web page takes over. */
export function PaymentSummary() {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const { selectedPlan, selectedPrice } = useRoute<RouteProp<{ summary: PaymentSummaryParams }>>().params;
  const { startAttributedCheckout, isLoading } = useAttributedCheckout();
  const hasSubscription = useSelector(selectUserHasSubscription);
  const noteColor = hasSubscription ? colors.error : GREY;
  const price = formatPrice(selectedPrice);

  return (
    <SafeAreaInset active>
      <View style={looks.header}>
        <RegisterHeader title="Summary" variant="dark" />
      </View>
      <View style={looks.sheet}>
        <ScrollViewRef style={looks.scroll} contentContainerStyle={looks.content}>
          <View style={looks.row}>
            <View style={looks.tile}>
              <Icon name="Crown" color="black" />
            </View>
            <View style={looks.fill}>
              <StyledText weight="bold" style={looks.name}>
                {selectedPlan.name}
              </StyledText>
              <StyledText style={looks.note}>
                {describeBilling(t, selectedPrice.intervalMultiplier, selectedPrice.interval)}
              </StyledText>
            </View>
            <StyledText style={looks.name}>{price}</StyledText>
          </View>
          <View style={looks.divider} />
          <View style={looks.row}>
            <StyledText weight="bold" style={[looks.total, looks.fill]}>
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
