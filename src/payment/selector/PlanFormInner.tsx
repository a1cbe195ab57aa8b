/*
 * Shows the plans on offer and takes the viewer from a choice to a payment. The selection hook
 * supplies the tabs and the selected plan, and that plan goes to the payment hook, which continues
 * with it. A plan with an external price makes a detour: its order summary opens first, and the
 * payment starts from there with the coupon typed in. Until the plans are there a loader stands in
 * for the form; afterwards a failure, an empty offer and the choice of more plans each have their
 * own content.
 */
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFetchActionObj } from '@/common/useFetchAction';
import { useIsOverdue } from '@/common/useIsOverdue';
import { showAlert } from '@/core/errors/showAlert';
import { navigationRef } from '@/core/navigation/navigationRef';
import { selectIsInterestsEnabled } from '@/core/settings/selectors';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { usePaymentProceed } from '@/payment/checkout/usePaymentProceed';
import { CouponModal } from '@/payment/coupon/CouponModal';
import { PlanPrices } from '@/payment/plans/PlanPrices';
import { paymentService } from '@/payment/plans/paymentService';
import type { PlanPrice } from '@/payment/plans/records';
import { ProfileInterests } from '@/profiles/interests/ProfileInterests';
import { Button } from '@/ui/buttons/Button';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { RegisterHeader } from '@/ui/frames/RegisterHeader';
import { BottomModal } from '@/ui/modals/BottomModal';
import { StyledText } from '@/ui/theme/StyledText';
import { PlanActions } from './PlanActions';
import { PlanDetailRow } from './PlanDetailRow';
import { NoPlans, PlanNotes } from './PlanNotes';
import { PlanPicker } from './PlanPicker';
import { TravelPlanButton } from './TravelPlanButton';
import { usePlanSelection } from './usePlanSelection';

interface PlanFormInnerProps {
  /**
   * Leaves out the heading and back button, for a caller that draws a title of its own.
   */
  hideHeader?: boolean;
  openRedeemCodeModal: () => void;
}

/** Milliseconds that the plans wait for what is only said beside them. */
const PATIENCE = 3000;

const looks = {
  fill: { flex: 1 },
  loader: { flex: 1, justifyContent: 'center' },
  header: { paddingHorizontal: 24, paddingTop: 20 },
  content: { padding: 24, paddingTop: 8, gap: 20 },
  text: { fontSize: 15, lineHeight: 22, color: 'rgba(0, 0, 0, 0.7)' },
} as const;

export function PlanFormInner({ hideHeader, openRedeemCodeModal }: PlanFormInnerProps) {
  const { t } = useTranslation();
  const selection = usePlanSelection();
  const { tabs, selectedPlan, isMorePlansSelected, isLoadingPlans, hasFailed } = selection;
  // Stays undefined until answered, which counts as loading below. The redeem button appears only
  // for a truthy answer.
  const { data: canRedeem, refresh: askForPrepaids } = useFetchActionObj(paymentService.canRedeemPrepaids);
  // Only an answer of false arms this; undefined and true leave it off.
  useRetryOnReturn(canRedeem === false, askForPrepaids);
  const proceed = usePaymentProceed(selectedPlan);
  const { continuePayment, isPaymentProcessing } = proceed;
  const isLoadingRest = canRedeem === undefined || proceed.isLoadingSubscription;
  // Caps the wait for the side information. If the plans are there after 3000 ms but the prepaid
  // answer isn't, the form shows without the redeem button, which joins it once the answer allows.
  const isRestOverdue = useIsOverdue(isLoadingRest, PATIENCE);
  const [coupon, setCoupon] = useState('');
  const hasPlans = tabs.length > 0;
  // An empty list alone doesn't prove this, as it may also follow from a failed request or from
  // the "more plans" tile. The loader below covers the time in which an empty list is still
  // loading.
  const isNothingSold = !hasPlans && !hasFailed && !isMorePlansSelected;
  // The other gateway's page takes no promo codes, and has an order summary of its own.
  const codePrice = selectedPlan?.externalPaymentPrice;
  // Without such a price the order can't open, and the continue button starts the payment
  // directly, with no coupon.
  const order = useOrder(codePrice);

  const pay = () => {
    // Once the summary has closed, a late press on its pay button must not start a second payment.
    if (!order.isOpen) return;
    continuePayment(coupon);
    order.close();
    setCoupon('');
  };

  // Plans already on screen stay there while they are loaded again; only a first load, with no
  // tabs yet, brings the loader. This return has to come after all the hooks above, whose order
  // must be the same in every render.
  if ((isLoadingRest && !isRestOverdue) || (isLoadingPlans && !hasPlans)) {
    return (
      <View style={looks.loader}>
        <ScreenLoader loaderSize="large" />
      </View>
    );
  }

  return (
    <View style={looks.fill}>
      {!hideHeader && <PlanHeader hasPlans={!isNothingSold} isPaying={isPaymentProcessing} />}
      <ScrollViewRef style={looks.fill} contentContainerStyle={looks.content}>
        <ProfileInterests />
        {hasPlans && <PlanPicker selection={selection} />}
        {hasFailed && <LoadingFailed onRetry={selection.refresh} />}
        {isNothingSold && <NoPlans />}
        {isMorePlansSelected && (
          <>
            <StyledText style={looks.text}>{t('interest.noPlansMatchingInterests')}</StyledText>
            <Button testID="PlanSelector__ShowAllPlansButton" onPress={selection.showAll}>
              {t('interest.showAllPlans')}
            </Button>
          </>
        )}
        {selectedPlan && (
          <>
            <View>
              <PlanPrices plan={selectedPlan} />
              {!!selectedPlan.description && (
                <StyledText style={looks.text}>{selectedPlan.description}</StyledText>
              )}
            </View>
            <TravelPlanButton countriesCodes={selectedPlan.availableCountries} />
            <PlanDetailRow details={selectedPlan.details} featuredDetails={selectedPlan.featuredDetails} />
          </>
        )}
        {!isMorePlansSelected && <PlanNotes />}
      </ScrollViewRef>

      {selectedPlan && (
        <>
          <PlanActions
            errorCode={proceed.paymentProceedErrorCode}
            isProcessing={isPaymentProcessing}
            onContinue={() => (codePrice ? order.open() : continuePayment())}
            onRedeem={canRedeem ? () => proceed.signInBefore(openRedeemCodeModal) : undefined}
          />
          {codePrice && (
            <BottomModal isVisible={order.isOpen} onClose={order.close} label={t('orderSummary.heading')}>
              <CouponModal
                selectedPlan={selectedPlan}
                price={codePrice}
                coupon={coupon}
                setCoupon={setCoupon}
                onPressPay={pay}
              />
            </BottomModal>
          )}
        </>
      )}
    </View>
  );
}

/** The summary belongs to one price. When that is no longer on offer it closes, and shows no other in its place. */
function useOrder(price?: PlanPrice) {
  // The `uuid` of the price that was opened, not a mere flag, so that a change of price can be
  // noticed.
  const [orderedPrice, setOrderedPrice] = useState<string>();
  // Worked out while rendering: if the summary was opened for price "a" and the plan now has price
  // "b", it is closed in that very render.
  const isOpen = !!price && price.uuid === orderedPrice;
  const close = () => setOrderedPrice(undefined);

  // Forgets the old price as well. Otherwise going from "a" to "b" and back to "a" would open the
  // summary again unasked.
  useEffect(() => {
    if (!isOpen) setOrderedPrice(undefined);
  }, [isOpen]);

  return { isOpen, open: () => setOrderedPrice(price?.uuid), close };
}

function LoadingFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <StyledText style={looks.text}>{t('errors.somethingWentWrong')}</StyledText>
      <RetryButton onRetry={onRetry} />
    </>
  );
}

/**
 * `hasPlans` is false only when nothing is sold, so a failed load still gets a heading about
 * selecting a plan.
 */
function PlanHeader({ hasPlans, isPaying }: { hasPlans: boolean; isPaying: boolean }) {
  const { t } = useTranslation();
  const isInterestsEnabled = useSelector(selectIsInterestsEnabled);
  // Used only while a payment is being processed. Going back then happens from the alert's first
  // button; the other one just dismisses it.
  const askBeforeLeaving = () =>
    showAlert({
      title: t('payment.paymentNotFinishedAlert.title'),
      message: t('payment.paymentNotFinishedAlert.message'),
      buttons: [
        { text: t('common.goBack'), onPress: () => navigationRef.goBack() },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      cancelable: true,
    });
  return (
    <View style={looks.header}>
      <RegisterHeader
        title={t(getHeading(!!isInterestsEnabled, hasPlans))}
        testID="AuthRegister__PlansBackButton"
        goBackHandler={isPaying ? askBeforeLeaving : undefined}
      />
    </View>
  );
}

function getHeading(isInterestsEnabled: boolean, hasPlans: boolean) {
  // Comes first, since an empty offer has the same heading with or without interests.
  if (!hasPlans) return 'planSelector.noPlansAvailable';
  return isInterestsEnabled ? 'interest.selectPlanWithInterests' : 'planSelector.selectPlan';
}
