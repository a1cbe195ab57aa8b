/*
 * Leads the user through deleting the account in a modal: two information steps, a form, and a
 * confirmation that replaces the header, the dots and the rest. A single step number decides what
 * is drawn. Back, Continue and the dots all change it through goTo, which may refuse, while the
 * finished deletion sets the last step itself. From the confirmation the user leaves by signing
 * out.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSignOut } from '@/auth/signOut/useSignOut';
import { selectUserSubscription } from '@/core/user/selectors';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { links } from '@/platform/links';
import { Button } from '@/ui/buttons/Button';
import { Trans } from '@/ui/common/Trans';
import { Modal } from '@/ui/modals/Modal';
import { StyledText } from '@/ui/theme/StyledText';
import { SettingsPageWrapper } from '../page/SettingsPageWrapper';
import { SettingsTabHeader } from '../page/SettingsTabHeader';
import { BulletStepper } from './BulletStepper';
import { getCancelSubscriptionConfig } from './cancelSubscriptionConfig';
import { DeleteAccountForm } from './DeleteAccountForm';
import { DeletionMessage, DeletionStep } from './DeletionStep';
import { useDeletion } from './useDeletion';

/**
 * Steps 0 and 1 are information with a Continue button; at 2 the form brings its own button
 * instead.
 */
const FORM_STEP = 2;
/**
 * Doubles as the number of dots: 3 dots cover the indices 0 to 2, so the confirmation at 3 has
 * none and can't be reached by pressing one.
 */
const LAST_STEP = 3;

const looks = {
  room: { flex: 1 },
  stepper: { paddingVertical: 24 },
  confirmation: { flexGrow: 1 },
} as const;

/** From a reminder to end the subscription to the account's end. */
export function DeleteAccount({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const [step, setStep] = useState(0);
  // Calls setStep and not goTo, because goTo turns down moves while the deletion is running and
  // would never be asked for the last step otherwise.
  const { sendAction: deleteAccount, isLoading: isDeleting } = useDeletion(() => setStep(LAST_STEP));

  const goTo = (next: number) => {
    // Nobody leaves before they know whether the account is gone. Once it is, the way on is out of it.
    if (isDeleting || step === LAST_STEP) return;
    // Going back from step 0 asks for -1, which closes the modal; from the form at 2 it asks for 1
    // and stays inside.
    if (next < 0) onClose();
    else setStep(next);
  };
  // Serves the header's button and the modal's own close request alike, so closing the modal moves
  // one step back until the first step is reached.
  const goBack = () => goTo(step - 1);

  // Continue is keyed by the step, so React mounts a new button for step 1 instead of reusing the
  // one just pressed on step 0.
  return (
    <Modal
      label={t('settings.deleteMyAccount')}
      visible
      onClose={goBack}
      showCross={false}
      center={false}
      removePadding
    >
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.room}>
        <SettingsPageWrapper>
          {step === LAST_STEP ? (
            <DeleteAccountConfirmation />
          ) : (
            <>
              <SettingsTabHeader
                testID="DeleteAccount__BackButton"
                text={t('settings.deleteMyAccount')}
                onPress={goBack}
              />
              {step === 0 && <CancelSubscriptionInfo />}
              {step === 1 && <EraseDataInfo />}
              {step === FORM_STEP ? (
                <DeleteAccountForm isDeleting={isDeleting} onDelete={deleteAccount} />
              ) : (
                <Button key={step} onPress={() => goTo(step + 1)} testID="DeleteAccount__ActionBtn">
                  {t('common.continue')}
                </Button>
              )}
              <View style={looks.stepper}>
                <BulletStepper totalSteps={LAST_STEP} currentStep={step} setCurrentStep={goTo} />
              </View>
            </>
          )}
        </SettingsPageWrapper>
      </KeyboardRoom>
    </Modal>
  );
}

function CancelSubscriptionInfo() {
  const { t } = useTranslation();
  // Without a subscription, a gateway or a shop for that gateway this is falsy, and only the
  // general message is shown. When present, the object also fills the placeholders of the
  // translated text, so its property names have to match those in the translations. The link to
  // the store is the component numbered 3 there.
  const store = getCancelSubscriptionConfig(useSelector(selectUserSubscription)?.gateway);
  return (
    <DeletionStep
      icon="Crown"
      heading={t('cancelMembership.cancelSubscription.heading')}
      message={t('cancelMembership.cancelSubscription.message')}
      headingTestID="DeleteAccount__CancelSubscription"
    >
      {store && (
        <DeletionMessage>
          <Trans
            i18nKey="cancelMembership.cancelSubscription.nativeSubscriptionMessage"
            values={store}
            shouldUnescape
            components={{
              3: (
                <StyledText
                  testID="DeleteAccount__StoreLink"
                  accessibilityRole="link"
                  weight="bold"
                  onPress={() => links.open(store.storeSubscriptionURL).catch(() => {})}
                />
              ),
            }}
          />
        </DeletionMessage>
      )}
    </DeletionStep>
  );
}

function EraseDataInfo() {
  const { t } = useTranslation();
  return (
    <DeletionStep
      icon="Trash"
      heading={t('cancelMembership.eraseData.heading')}
      message={t('cancelMembership.eraseData.message')}
      headingTestID="DeleteAccount__EraseData"
    />
  );
}

/**
 * Since goTo refuses every move on this step, the modal's close request has no effect here and the
 * OK button is the way out. Signing out waits for that press, which leaves the message on screen
 * until it has been read.
 */
function DeleteAccountConfirmation() {
  const { t } = useTranslation();
  const { signOut, isSigningOut } = useSignOut();
  return (
    <View style={looks.confirmation}>
      <DeletionStep
        icon="Check"
        heading={t('cancelMembership.confirmation.heading')}
        message={t('cancelMembership.confirmation.message')}
        headingTestID="DeleteAccount__AfterDeleteMessage"
      >
        <DeletionMessage>{t('cancelMembership.confirmation.comeBackMessage')}</DeletionMessage>
      </DeletionStep>
      <Button onPress={signOut} loading={isSigningOut} testID="DeleteAccount__AfterDeleteOkButton">
        {t('common.OK')}
      </Button>
    </View>
  );
}
