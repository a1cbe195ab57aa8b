/*
 * Draws the bar under the plan form: an error if there is one, then the button for a code and the
 * one to go on. It keeps no state. The form decides what a press does, and the store only affects
 * a label.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserHasAssignedPlan } from '@/core/user/selectors';
import { mapPaymentErrorToMessage } from '@/payment/errors';
import { Button } from '@/ui/buttons/Button';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { colors } from '@/ui/theme/fixedStyles';

interface PlanActionsProps {
  /**
   * Mapped to a readable message before it is shown; the raw code isn't displayed.
   */
  errorCode?: string;
  isProcessing: boolean;
  onContinue: () => void;
  /** None where prepaid codes aren't taken. */
  onRedeem?: () => void;
}

/**
 * A lone button grows to fill the row, while two share the space left over. `maxWidth` keeps a
 * long label from making a button wider than the bar.
 */
const looks = {
  actions: {
    paddingHorizontal: 24,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderColor: 'rgba(0, 0, 0, 0.08)',
  },
  error: { marginBottom: 12, textAlign: 'center', color: colors.errorOnWhite },
  // Long words and large texts take a row of their own.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  button: { flexGrow: 1, maxWidth: '100%' },
  buttonBody: { minHeight: 50, paddingHorizontal: 12 },
} as const;

export function PlanActions({ errorCode, isProcessing, onContinue, onRedeem }: PlanActionsProps) {
  const { t } = useTranslation();
  // Changes the wording alone: with or without a plan, the press calls the same `onContinue`.
  const hasPlan = useSelector(selectUserHasAssignedPlan);
  return (
    <View style={looks.actions}>
      {errorCode && <ErrorText style={looks.error}>{mapPaymentErrorToMessage(errorCode)}</ErrorText>}
      <View style={looks.row}>
        {onRedeem && (
          <Button
            testID="PlanSelector__RedeemCodeButton"
            variant="secondary"
            onPress={onRedeem}
            outerContainerStyles={looks.button}
            containerStyle={looks.buttonBody}
          >
            {t('planSelector.redeemCode')}
          </Button>
        )}
        <Button
          testID="PlanSelector__ContinueButton"
          variant="cta"
          loading={isProcessing}
          onPress={onContinue}
          outerContainerStyles={looks.button}
          containerStyle={looks.buttonBody}
        >
          {t(hasPlan ? 'subscription.actions.changePlan' : 'common.continue')}
        </Button>
      </View>
    </View>
  );
}
