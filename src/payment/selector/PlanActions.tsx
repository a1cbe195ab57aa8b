import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectUserHasAssignedPlan } from '@/core/user/selectors';
import { mapPaymentErrorToMessage } from '@/payment/errors';
import { Button } from '@/ui/buttons/Button';
import { ErrorText } from '@/ui/inputs/ErrorText';

interface PlanActionsProps {
  errorCode?: string;
  isProcessing: boolean;
  onContinue: () => void;
  /** None where prepaid codes aren't taken. */
  onRedeem?: () => void;
}

export function PlanActions({ errorCode, isProcessing, onContinue, onRedeem }: PlanActionsProps) {
  const { t } = useTranslation();
  const hasPlan = useSelector(selectUserHasAssignedPlan);
  return (
    <View
      style={{
        paddingHorizontal: 24,
        paddingVertical: 16,
        borderTopWidth: 1,
        borderColor: 'rgba(0, 0, 0, 0.08)',
      }}
    >
      {errorCode && (
        <ErrorText style={{ marginBottom: 12, textAlign: 'center' }}>
          {mapPaymentErrorToMessage(errorCode)}
        </ErrorText>
      )}
      <View style={{ flexDirection: 'row', gap: 12 }}>
        {onRedeem && (
          <Button variant="secondary" onPress={onRedeem} containerStyle={{ height: 50 }}>
            {t('planSelector.redeemCode')}
          </Button>
        )}
        <Button
          variant="cta"
          loading={isProcessing}
          onPress={onContinue}
          outerContainerStyles={{ flex: 1 }}
          containerStyle={{ height: 50 }}
        >
          {t(hasPlan ? 'subscription.actions.changePlan' : 'common.continue')}
        </Button>
      </View>
    </View>
  );
}
