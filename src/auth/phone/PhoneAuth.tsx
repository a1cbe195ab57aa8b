/*
 * Draws a code exchange that the caller runs: its step chooses between a loader, an error page and
 * the entry of the code, while isRegistering chooses the page around them and the colours.
 * CodeEntry keeps what is typed and calls confirmOtp and resendOtp; results come back through the
 * exchange as a new step, an error or a wait message. How codes are sent stays unknown here, which
 * lets both providers of OtpProviderFactory share the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { CELL_COUNT_OTP, CodeInputType } from '@/common/constants';
import { Button } from '@/ui/buttons/Button';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { AuthInfoCard } from '../shared/AuthInfoCard';
import { AuthPage } from '../shared/AuthPage';
import { LightPage } from '../shared/LightPage';
import type { OtpExchange } from './useOtp';
import { useResendOtpTimeout } from './useResendOtpTimeout';

interface PhoneAuthProps {
  phoneNumber: string;
  isRegistering?: boolean;
  /**
   * The hook behind it runs in the parent, so the exchange survives the switch between loader,
   * error and entry.
   */
  exchange: OtpExchange;
}

/**
 * Shared by both kinds of page, so the arrow has the same id in sign-in and registration.
 */
const BACK_BUTTON = 'AuthLogin__PhoneError__BackArrowButton';

const looks = createStyles({
  // Below the arrow in the corner.
  light: { paddingTop: 48 },
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center' },
  text: { marginTop: 16, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  // With room for an error, so that nothing moves when it appears.
  code: { minHeight: 120, marginTop: 32 },
  resend: { alignItems: 'center', marginTop: 12, padding: 8 },
  resendText: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  note: { fontSize: 12, lineHeight: 18, textAlign: 'center', opacity: 0.7 },
  goBack: { marginTop: 32 },
});

export function PhoneAuth({ phoneNumber, isRegistering, exchange }: PhoneAuthProps) {
  const { t } = useTranslation();
  const { step, waitMessage } = exchange;
  // Held here and not in CodeEntry, which is unmounted while the step is 'sending' or 'failed' and
  // would lose the countdown.
  const timeout = useResendOtpTimeout();
  // 'resending' and 'resent' fall through to CodeEntry. It stays mounted during a resend, and the
  // digits typed so far are kept.
  const content =
    step === 'sending' ? (
      <ScreenLoader />
    ) : step === 'failed' ? (
      <SendingFailed message={exchange.errorMessage} isRegistering={isRegistering} />
    ) : (
      <CodeEntry phoneNumber={phoneNumber} isRegistering={isRegistering} exchange={exchange} {...timeout} />
    );

  return (
    <>
      {isRegistering ? (
        <LightPage backTestID={BACK_BUTTON}>
          <View style={looks.light}>{content}</View>
        </LightPage>
      ) : (
        <AuthPage backTestID={BACK_BUTTON}>{content}</AuthPage>
      )}
      {!!waitMessage && (
        <AuthInfoCard
          title={t(isRegistering ? 'login.registrationInProgress' : 'login.signingIn')}
          subTitle={waitMessage}
          isLoading
        />
      )}
    </>
  );
}

/**
 * Registration has a light page and needs black text; a missing flag counts as sign-in and gives
 * white.
 */
const colorOf = (isRegistering?: boolean) => ({ color: isRegistering ? 'black' : 'white' });

/**
 * Adds the countdown and its setter, which PhoneAuth spreads in as props.
 */
type CodeEntryProps = PhoneAuthProps & ReturnType<typeof useResendOtpTimeout>;

function CodeEntry({
  phoneNumber,
  isRegistering,
  exchange,
  resendOtpTimeout,
  setResendOtpTimeout,
}: CodeEntryProps) {
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  // The code submitted last, which ties an error to its input. If 1234 was refused, the error
  // shows while the field holds 1234, goes when a digit is deleted and returns when the same
  // digits are back. Both states start empty, so an error that exists before the first submit
  // shows in the empty field.
  const [sentCode, setSentCode] = useState('');
  const { step, confirmOtp, isConfirmingOtp, errorMessage, waitMessage } = exchange;
  const color = colorOf(isRegistering);

  const submit = () => {
    // Noted before the confirmation starts, so that an error finds the code it belongs to.
    setSentCode(code);
    confirmOtp(code);
  };

  const resend = () => {
    // While the countdown is above 0 a note stands in place of the resend link, which leaves
    // nothing to tap: at 30 it ends in "30s", at 0 the link is back. The button for the code is
    // held separately, by the step 'resending'.
    setResendOtpTimeout();
    exchange.resendOtp();
  };

  return (
    <>
      <StyledText accessibilityRole="header" weight="bold" style={[looks.title, color]}>
        {t('phoneAuth.enterOtp').replace(/ *\n */g, '\n')}
      </StyledText>
      <StyledText style={[looks.text, color]}>
        {t('phoneAuth.otpConfirmationMessage')}{' '}
        <StyledText weight="bold" style={color}>
          {phoneNumber}
        </StyledText>
      </StyledText>
      <View style={looks.code}>
        <CodeInput
          autofocus
          type={isRegistering ? undefined : CodeInputType.PIN_VALIDATION}
          cellCount={CELL_COUNT_OTP}
          value={code}
          setValue={setCode}
          // It says nothing about the code that is typed next.
          error={code === sentCode ? errorMessage : undefined}
          accessibilityLabel={t('phoneAuth.enterOtp')}
          testID="AuthLogin__PhoneCodeInput"
        />
      </View>
      <Button
        variant={isRegistering ? 'settings' : undefined}
        loading={isConfirmingOtp || step === 'resending'}
        disabled={isConfirmingOtp || !!waitMessage || step === 'resending'}
        onPress={submit}
        testID="AuthLogin__PhoneCodeSignInButton"
      >
        {t(isRegistering ? 'common.verify' : 'login.signInButton')}
      </Button>
      {resendOtpTimeout > 0 ? (
        <View style={looks.resend}>
          <StyledText style={[looks.note, color]}>
            {t('phoneAuth.resendOtpTimeout')} {resendOtpTimeout}s
          </StyledText>
        </View>
      ) : (
        <TouchableWrapper onPress={resend} style={looks.resend} testID="AuthLogin__ResendPhoneCodeButton">
          <StyledText weight="medium" style={[looks.resendText, color]}>
            {t('phoneAuth.resendOtp')}
          </StyledText>
        </TouchableWrapper>
      )}
      {step === 'resent' && (
        <StyledText style={[looks.note, color]}>{t('phoneAuth.resendOtpConfirmation')}</StyledText>
      )}
    </>
  );
}

/**
 * Replaces the whole entry when sending has failed. It offers no retry of its own: the way on is
 * back to the screen before. Its button also works offline, since a lost connection may be what
 * brought the viewer here.
 */
function SendingFailed({ message, isRegistering }: { message?: string; isRegistering?: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <>
      <StyledText
        weight="bold"
        style={[looks.title, colorOf(isRegistering)]}
        testID="AuthLogin__PhoneError__ErrorText"
      >
        {message}
      </StyledText>
      <Button
        enablePressOffline
        variant={isRegistering ? 'settings' : undefined}
        onPress={navigation.goBack}
        outerContainerStyles={looks.goBack}
        testID="AuthLogin__PhoneError__BackButton"
      >
        {t('common.goBack')}
      </Button>
    </>
  );
}
