/*
 * Draws one dot per step, marks the current one and lets the user jump to another. It keeps no
 * state: a press hands the dot's index to setCurrentStep, and the parent decides whether
 * currentStep really changes.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';

interface BulletStepperProps {
  totalSteps: number;
  /**
   * Counts from 0, while the spoken label counts from 1: with 3 steps and a value of 2, the third
   * dot is selected and its label gets 3.
   */
  currentStep: number;
  setCurrentStep: (step: number) => void;
}

const looks = {
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: {
    width: 12,
    height: 12,
    marginHorizontal: 8,
    borderRadius: 6,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  current: { backgroundColor: 'white' },
} as const;

export function BulletStepper({ totalSteps, currentStep, setCurrentStep }: BulletStepperProps) {
  const { t } = useTranslation();
  return (
    <View style={looks.row}>
      {Array.from({ length: totalSteps }, (_, step) => (
        <TouchableWrapper
          key={step}
          testID="DeleteAccount__StepButton"
          enablePressOffline
          accessibilityLabel={t('common.step', { currentStep: step + 1, totalSteps })}
          accessibilityState={{ selected: step === currentStep }}
          hitSlop={5}
          onPress={() => setCurrentStep(step)}
          style={[looks.dot, step === currentStep && looks.current]}
        />
      ))}
    </View>
  );
}
