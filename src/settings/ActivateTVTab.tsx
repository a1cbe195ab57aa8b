/*
 * Shows the page on which a viewer types the code from a television and sends it to register that
 * device. The typed code and the outcome of the last attempt are the form's two pieces of state.
 * Sending sets the outcome and typing clears it, so a message on screen belongs to the latest
 * attempt. A refused code stays in the field and blocks the button until the viewer changes it.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { CELL_COUNT_ACTIVATE_TV, CodeInputType } from '@/common/constants';
import { useSendActionObj } from '@/common/useSendAction';
import { inTime } from '@/core/api/inTime';
import { captureError, Severity } from '@/core/errors/captureError';
import { selectAppName } from '@/core/settings/selectors';
import { registerDevice } from '@/core/user/accountService';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { SpokenText } from '@/ui/theme/SpokenText';
import { StyledText } from '@/ui/theme/StyledText';
import { SettingsPageWrapper } from './page/SettingsPageWrapper';
import { SettingsTabHeader } from './page/SettingsTabHeader';

/**
 * The const assertion keeps values such as 'center' and 'row' as literal types; as plain strings
 * they would not fit the style props. The minimum height of outcome keeps its place free while
 * there is no message.
 */
const looks = {
  room: { flex: 1 },
  form: { alignSelf: 'center', alignItems: 'center', width: '100%', maxWidth: 360 },
  title: { marginVertical: 16, fontSize: 20, lineHeight: 27, textAlign: 'center' },
  text: { marginBottom: 24, fontSize: 15, lineHeight: 21, textAlign: 'center', opacity: 0.7 },
  code: { width: '100%', marginBottom: 24 },
  button: { width: '100%' },
  outcome: { minHeight: 24, marginTop: 12 },
  success: { flexDirection: 'row', alignItems: 'center', gap: 8 },
} as const;

/**
 * The header gets no text of its own here, as the form below carries the title with the app's name
 * in it.
 */
export const ActivateTVTab = () => (
  <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.room}>
    <SettingsPageWrapper>
      <SettingsTabHeader text="" testID="ProfileActivateTV__BackButton" />
      <SettingsActivateTV />
    </SettingsPageWrapper>
  </KeyboardRoom>
);

/** Pairs a television that shows a code with the account. */
function SettingsActivateTV() {
  const { t } = useTranslation();
  const appName = useSelector(selectAppName);
  const [code, setCode] = useState('');
  // Undefined means that nothing has been sent since the code was last typed.
  const [outcome, setOutcome] = useState<'activated' | 'failed'>();
  const { sendAction, isLoading } = useSendActionObj((typed: string) => inTime(registerDevice(typed)), {
    onDone() {
      setOutcome('activated');
      // Set directly and not through change, which would clear the success message again. The
      // emptied field also disables the button, as its length no longer matches the cell count.
      setCode('');
    },
    onError(error) {
      // The code is left in place, so the viewer can correct it instead of typing it all again.
      setOutcome('failed');
      captureError(error, 'registerDevice', Severity.Error);
    },
  });

  // Dropping the outcome is what makes the button usable again after a failure.
  const change = (typed: string) => {
    setCode(typed);
    setOutcome(undefined);
  };

  // The button needs a full code and no failure. After '000000' is refused it stays disabled
  // although all cells are filled; typing '123456' clears the failure and enables it.
  return (
    <View style={looks.form}>
      <Icon name="Tv" width={120} opacity={0.7} />
      <StyledText accessibilityRole="header" weight="bold" style={looks.title}>
        {t('settings.activateAppOn', { appName })}
      </StyledText>
      <StyledText style={looks.text}>{t('settings.enterActivationCode')}</StyledText>
      <View style={looks.code}>
        <CodeInput
          autofocus
          type={CodeInputType.PIN_MANAGE}
          cellCount={CELL_COUNT_ACTIVATE_TV}
          value={code}
          setValue={change}
          accessibilityLabel={t('settings.enterActivationCode')}
          testID="ActivateTV__CodeInput"
        />
      </View>
      <Button
        onPress={() => sendAction(code)}
        disabled={code.length !== CELL_COUNT_ACTIVATE_TV || outcome === 'failed'}
        loading={isLoading}
        outerContainerStyles={looks.button}
        testID="ActivateTV__ActivateButton"
      >
        {t('settings.activate')}
      </Button>
      <View style={looks.outcome}>
        {outcome === 'failed' && <ErrorText>{t('errors.somethingWentWrong')}</ErrorText>}
        {outcome === 'activated' && (
          <View style={looks.success}>
            <Icon name="Check" width={20} />
            <SpokenText weight="bold">{t('settings.activateSuccess')}</SpokenText>
          </View>
        )}
      </View>
    </View>
  );
}
