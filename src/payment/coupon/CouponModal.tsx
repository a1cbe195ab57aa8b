/*
 * Shows an order for one plan, with a field for a promo code and the sums that follow from it. The
 * code belongs to the parent, while useCoupon checks it and gives back the lock, the discount and
 * the total from which everything below the field is drawn. Applying a code locks the field, and
 * cancelling opens it again and empties it. Payment itself is left to the parent, which hears of
 * the press on the button.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { DiscountType } from '@/common/account';
import { describeBilling } from '@/payment/plans/describeBilling';
import { formatMoney } from '@/payment/plans/money';
import { OrderedPlan } from '@/payment/plans/OrderedPlan';
import type { PlanOption, PlanPrice } from '@/payment/plans/records';
import { useCovering } from '@/platform/doubleTap';
import { Button } from '@/ui/buttons/Button';
import { Loader } from '@/ui/common/Loader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { LightTextInput } from '@/ui/inputs/LightTextInput';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { useCoupon } from './useCoupon';

interface CouponModalProps {
  /**
   * Gives the name, the billing period, the undiscounted amount and the currency on show. The
   * discount and the total are worked out from `price` instead.
   */
  selectedPlan: PlanOption;
  /** The one of its prices that promo codes are for. */
  price: PlanPrice;
  /**
   * Held by the parent and changed through setCoupon, both by typing and by useCoupon, which
   * empties it on cancel.
   */
  coupon: string;
  setCoupon: (coupon: string) => void;
  onPressPay: () => void;
}

/**
 * The theme may be missing, so the colour of the marks falls back from settingsBase to base and
 * then to black. Most other colours are fixed and don't follow the theme.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    content: { padding: 24, gap: 20 },
    heading: { fontSize: 14, lineHeight: 20, letterSpacing: 1, color: 'black', textTransform: 'uppercase' },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    fill: { flex: 1 },
    note: { fontSize: 13, lineHeight: 19, color: 'rgba(0, 0, 0, 0.6)' },
    label: { marginBottom: 8, fontSize: 13, lineHeight: 18, color: 'black' },
    error: { color: colors.errorOnWhite },
    divider: { height: 1, backgroundColor: 'rgba(0, 0, 0, 0.1)' },
    apply: { minHeight: 55, minWidth: 100 },
    mark: { color: theme?.colors.settingsBase ?? theme?.colors.base ?? 'black' },
    fieldEnd: { position: 'absolute', right: 15, top: 15 },
    billing: { flexDirection: 'row', gap: 10 },
    pay: { minHeight: 50 },
  });

/**
 * The value comes as a finished string, so money and days can share the row.
 */
interface SumRowProps {
  label: string;
  isTotal?: boolean;
  children: string;
}

function SumRow({ label, isTotal, children }: SumRowProps) {
  const look = isTotal ? { fontSize: 20, lineHeight: 30 } : { fontSize: 14, lineHeight: 24 };
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 }}>
      <StyledText weight={isTotal ? 'bold' : 'regular'} style={[look, { flexGrow: 1, color: 'black' }]}>
        {label}
      </StyledText>
      <StyledText weight={isTotal ? 'bold' : 'medium'} style={[look, { color: 'black' }]}>
        {children}
      </StyledText>
    </View>
  );
}

/** The order as it stands, before the gateway takes over. */
export function CouponModal({ selectedPlan, price, coupon, setCoupon, onPressPay }: CouponModalProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  // The lock outlasts the check: it stays on for an accepted code and for a refused one, until
  // cancel. As the field can't be edited meanwhile, the discount or error on show belongs to the
  // code that stands beside it.
  const { isLocked, isInvalid, discount, total, savedAmount, apply, cancel } = useCoupon({
    price,
    coupon,
    setCoupon,
  });
  // Then "Cancel" lies where "Apply" lay.
  useCovering(isLocked);
  const { administrativeName, interval, intervalType, amount, currency } = selectedPlan;
  // Locked without a verdict means that the answer is still awaited. The loader, the check mark
  // and the clearing cross share the end of the field, and this keeps the loader from lying over
  // the other two.
  const isChecking = isLocked && !isInvalid && !discount;
  // A free period takes nothing off later bills, so its amount is a number of days, not money.
  // With 7 days free, the total today is 0 but the note on billing names the plan's full amount.
  // With another discount, the note repeats the reduced total for each billing cycle.
  const isFreePeriod = discount?.discountType === DiscountType.PERIOD;
  // Also formats the total and the savings that come from `price`, so `price` has to be in the
  // plan's own currency.
  const money = (sum: number) => formatMoney(sum, currency);

  // One button serves as "Apply" and "Cancel", switched by the lock. A refused code can also be
  // cleared with the cross in the field, which runs the same cancel.
  return (
    <ScrollViewRef contentContainerStyle={looks.content}>
      <StyledText accessibilityRole="header" weight="bold" style={looks.heading}>
        {t('orderSummary.heading')}
      </StyledText>
      <View style={looks.divider} />

      <OrderedPlan
        name={administrativeName}
        billing={describeBilling(t, interval, intervalType)}
        price={money(amount)}
      />

      <View>
        <StyledText style={looks.label}>{t('orderSummary.promoCode')}</StyledText>
        <View style={looks.row}>
          <View style={looks.fill}>
            <LightTextInput
              testID="Coupon__CodeInput"
              value={coupon}
              onChangeText={setCoupon}
              onSubmitEditing={apply}
              placeholder={t('orderSummary.promoCodePlaceholder')}
              editable={!isLocked}
              error={isInvalid ? t('orderSummary.couponNotApplied') : undefined}
              autoCapitalize="characters"
              autoCorrect={false}
              icon={isInvalid && <Icon name="Close" color={looks.mark.color} />}
              iconLabel={t('common.clear')}
              onIconPressed={cancel}
            />
            {isChecking && <Loader style={looks.fieldEnd} />}
            {discount && <Icon name="Check" color={looks.mark.color} style={looks.fieldEnd} />}
          </View>
          <Button
            testID="Coupon__ApplyButton"
            variant="secondary"
            onPress={isLocked ? cancel : apply}
            containerStyle={looks.apply}
          >
            {t(isLocked ? 'common.cancel' : 'common.apply')}
          </Button>
        </View>
        <ErrorText style={looks.error}>{isInvalid && t('orderSummary.couponNotApplied')}</ErrorText>
      </View>
      <View style={looks.divider} />

      <View>
        {discount && (
          <SumRow label={t(isFreePeriod ? 'orderSummary.freePeriod' : 'payment.discount')}>
            {isFreePeriod
              ? `${discount.amount} ${t('payment.days', { count: discount.amount })}`
              : `-${money(savedAmount)}`}
          </SumRow>
        )}
        <SumRow label={t(discount ? 'orderSummary.todayTotal' : 'orderSummary.total')} isTotal>
          {money(total)}
        </SumRow>
      </View>

      <View style={looks.billing}>
        <Icon name="Info" width={20} color="rgba(0, 0, 0, 0.6)" />
        <StyledText style={[looks.note, looks.fill]}>
          {`${t('orderSummary.continueUntilCancel')} ${t('orderSummary.willBeBilled')} `}
          <StyledText weight="bold" style={looks.note}>
            {money(isFreePeriod ? amount : total)}
          </StyledText>
          {` ${t(isFreePeriod ? 'orderSummary.inNextBillingCycles' : 'orderSummary.inEachBillingCycle')}`}
        </StyledText>
      </View>

      <Button testID="Coupon__PayButton" variant="cta" onPress={onPressPay} containerStyle={looks.pay}>
        {t('orderSummary.cta')}
      </Button>
    </ScrollViewRef>
  );
}
