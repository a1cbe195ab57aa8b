/*
 * Shows the account's plan with its next payment or end date, and offers to buy, change or cancel
 * it, depending on whether a plan is assigned and whether the gateway lets it be changed here. The
 * subscription comes from the parent, the user data from `useUserData` and the assigned-plan flag
 * from the store. Cancelling goes from the button through a confirmation alert to an action that
 * sends the request, reads the subscription again and judges the outcome by both. Buying and
 * changing set a redirect state and then leave for the plan form.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useNewestRun } from '@/common/useNewestRun';
import { useSendActionObj } from '@/common/useSendAction';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert, showFailure } from '@/core/errors/showAlert';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { RegisterScreenNames, RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { setUserSubscription, viewerChanged } from '@/core/user/actions';
import type { Subscription } from '@/core/user/records';
import { selectUserHasAssignedPlan } from '@/core/user/selectors';
import { formatPlanDate } from '@/payment/plans/formatPlanDate';
import { useUserData } from '@/payment/result/useUserData';
import { changePlan, displayPaymentProviderErrorText } from '@/payment/subscription/changePlan';
import { cancelSubscription } from '@/payment/subscription/service';
import { Button } from '@/ui/buttons/Button';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { Trans } from '@/ui/common/Trans';
import { StyledText } from '@/ui/theme/StyledText';

interface SubscriptionPlanCardProps {
  isLoading: boolean;
  subscription?: Subscription;
  /**
   * Gives the subscription as it is after a new read. The cancel action relies on this result
   * rather than on the `subscription` prop, which its closure holds from before the request.
   */
  refreshSubscription: () => Promise<Subscription | undefined>;
}

const looks = {
  // As high as with its usual lines, so that the page doesn't jump when they arrive.
  card: {
    justifyContent: 'center',
    minHeight: 140,
    padding: 20,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.1)',
    backgroundColor: 'rgba(255, 255, 255, 0.02)',
  },
  name: { fontSize: 17, lineHeight: 23 },
  date: { marginTop: 6, fontSize: 13, lineHeight: 18, color: 'rgba(255, 255, 255, 0.6)' },
  // They share the row; large texts take one each.
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 20 },
  action: { flexGrow: 1, maxWidth: 240 },
  actionButton: { paddingHorizontal: 12 },
  note: { marginTop: 20, fontSize: 12, lineHeight: 18 },
} as const;

/** The account's plan, and what can be done about it here. */
export function SubscriptionPlanCard({
  isLoading,
  subscription,
  refreshSubscription,
}: SubscriptionPlanCardProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasPlan = useSelector(selectUserHasAssignedPlan);
  const [userData, refreshUserData, isUserLoading] = useUserData();
  const gateway = subscription?.gateway;
  const { canChangePlan } = changePlan({ userSubscriptionGateway: gateway });

  const { sendAction: cancel, isLoading: isCancelling } = useSendActionObj(
    async () => {
      // The rejection is turned into a plain value, so that a failed request still gets to the
      // refresh below. On success `failure` is undefined.
      const failure = await inTime(cancelSubscription()).then(
        () => undefined,
        (error) => error,
      );
      // Read after either outcome, because this decides what a failure means. If the request
      // failed but the new subscription has `isCancelationScheduled`, the cancel counts as done;
      // if the flag is unset or no subscription came back, the failure is thrown and ends in
      // `onError`.
      const newest = await refreshSubscription();
      // Only the answer may have been lost.
      if (failure && !newest?.isCancelationScheduled) throw failure;
      // The one from before would say that it goes on.
      if (!newest) dispatch(setUserSubscription(undefined));
      // Reached when the cancel counts as done; a thrown failure skips this and the dispatch after
      // it. It isn't awaited, so the action doesn't stay open for the user data.
      refreshUserData();
      dispatch(viewerChanged('plan'));
    },
    {
      // A rejection of `refreshSubscription` ends here too, so this message alone doesn't prove
      // that the plan still goes on.
      onError(error) {
        captureError(error, 'SubscriptionPlanCard/cancelPlan', Severity.Error);
        showFailure();
      },
    },
  );

  const beginQuestion = useNewestRun();
  const askBeforeCancel = () => {
    // The run is taken when the question opens, but its `aborted` is read when "yes" is pressed.
    // Once that is true, `||` stops there and no cancel is sent.
    const question = beginQuestion();
    showAlert({
      title: t('subscription.actions.cancelPlan'),
      message: t('subscription.cancelPlanConfirmation'),
      buttons: [
        { text: t('common.no'), style: 'cancel' },
        // It may be answered when somebody else has signed in, in another window.
        { text: t('common.yes'), style: 'destructive', onPress: () => question.aborted || cancel() },
      ],
      cancelable: true,
    });
  };

  // A reload with a subscription already at hand keeps the card on show; the loader replaces it
  // for a first load, for loading user data and during a cancel. The last case also takes the
  // cancel button away, so it can't be pressed twice. This return has to stay below the hooks,
  // which must run in the same order at each render.
  if ((isLoading && !subscription) || isUserLoading || isCancelling) {
    return (
      <View style={looks.card}>
        <ScreenLoader />
      </View>
    );
  }

  // The subscription's own plan name goes first; `||` lets an empty name fall back to the user
  // data as well as a missing one.
  const planName = subscription?.planMetadata?.name || userData?.planMetadata?.name;
  // The three blocks at the bottom exclude one another: no plan offers buying, a plan that can be
  // changed here offers cancel and change, and any other plan gets a note naming its provider,
  // provided the gateway is known. A scheduled cancelation hides the cancel button and turns the
  // same `nextPaymentDate` from a payment date into an end date. Without that date, the user's
  // `expireAt` is shown, as an end.
  return (
    <View style={looks.card}>
      <StyledText weight="bold" style={looks.name}>
        {hasPlan ? planName : t('settings.noActiveSubscription')}
      </StyledText>
      {subscription?.nextPaymentDate ? (
        <PlanDate date={subscription.nextPaymentDate} isEnd={subscription.isCancelationScheduled} />
      ) : (
        <PlanDate date={userData?.plan?.expireAt} isEnd />
      )}
      {!hasPlan && (
        <View style={looks.actions}>
          <PlanFormButton
            variant="secondary"
            label="subscription.actions.buyPlan"
            testID={userData?.plan ? 'ProfileAccount__ChangePlanButton' : 'ProfileAccount__BuyPlanButton'}
          />
        </View>
      )}
      {hasPlan && canChangePlan && (
        <View style={looks.actions}>
          {!subscription?.isCancelationScheduled && (
            <Button
              variant="secondary"
              onPress={askBeforeCancel}
              outerContainerStyles={looks.action}
              containerStyle={looks.actionButton}
              testID="ProfileAccount__CancelPlanButton"
            >
              {t('subscription.actions.cancelPlan')}
            </Button>
          )}
          <PlanFormButton label="subscription.actions.changePlan" testID="ProfileAccount__ChangePlanButton" />
        </View>
      )}
      {hasPlan && !canChangePlan && gateway && (
        <StyledText style={looks.note}>
          {t('subscription.manageSubscriptionExternallyInfo', {
            provider: displayPaymentProviderErrorText(gateway),
          })}
        </StyledText>
      )}
    </View>
  );
}

function PlanDate({ date, isEnd }: { date?: string; isEnd?: boolean }) {
  const day = formatPlanDate(date);
  // Without a formatted day the whole line goes, rather than a sentence with a gap where the date
  // belongs.
  if (!day) return null;
  return (
    <StyledText style={looks.date}>
      <Trans
        i18nKey={isEnd ? 'subscription.subscriptionEndOn' : 'subscription.nextPaymentDate'}
        values={{ date: day }}
        components={{ 1: <StyledText weight="medium" /> }}
      />
    </StyledText>
  );
}

interface PlanFormButtonProps {
  /**
   * A translation key, not the finished text; the button translates it itself.
   */
  label: string;
  testID: string;
  variant?: 'secondary';
}

function PlanFormButton({ label, testID, variant }: PlanFormButtonProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { setRedirectStateHandler } = useRedirectStateContext();

  const openPlans = () => {
    // Set before navigating, so that the state is already there when the plan form opens.
    setRedirectStateHandler({ type: 'upgrade-plan' });
    navigation.navigate(RootNavigationScreenNames.register, { screen: RegisterScreenNames.planForm });
  };

  return (
    <Button
      variant={variant}
      onPress={openPlans}
      outerContainerStyles={looks.action}
      containerStyle={looks.actionButton}
      testID={testID}
    >
      {t(label)}
    </Button>
  );
}
