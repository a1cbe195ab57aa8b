/*
 * Shows the password field of a registration, one place for messages below it, and the length rule
 * with a mark. A validation error of the field comes before the failure of the registration, so
 * the two don't show together. The mark depends on neither: it is worked out from the current text
 * with each render.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { MaskedTextInput } from '@/ui/inputs/MaskedTextInput';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useTheme, useThemedStyles } from '@/ui/theme/useTheme';
import type { TextField } from '../shared/useTextField';
import { isPasswordValid, SHORTEST_PASSWORD } from '../validators/validators';
import { PasswordErrorMessage } from './PasswordErrorMessage';

interface PasswordInputProps {
  field: TextField;
  registerError: unknown;
  /**
   * False empties the place for messages below the field. The input still gets its validation
   * error through its own prop.
   */
  shouldShowError: boolean;
  onSubmit: () => void;
}

const styles = (theme: AppTheme | undefined) =>
  createStyles({
    condition: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
    conditionText: { flex: 1, fontSize: 12, lineHeight: 16, color: theme?.colors.white60 },
  });

/** A new password, with what it must be like. */
export function PasswordInput({ field, registerError, shouldShowError, onSubmit }: PasswordInputProps) {
  const { t } = useTranslation();
  const theme = useTheme();
  const looks = useThemedStyles(styles);
  // field.error is a translation key. Without one, error stays falsy, which is what lets
  // registerError through below.
  const error = field.error && t(field.error);
  // Follows the typing without a submit, using the same check as the form's validator, so the mark
  // and the validation can't disagree.
  const isLongEnough = isPasswordValid(field.value);

  return (
    <View>
      <MaskedTextInput
        ref={field.input}
        value={field.value}
        onChangeText={field.setValue}
        error={error}
        autoComplete="new-password"
        onSubmitEditing={onSubmit}
        iconTestID="AuthRegister__PasswordInput__PasswordVisibilityButton"
        testID="AuthRegister__PasswordInput"
      />
      {shouldShowError && !error && registerError ? (
        <PasswordErrorMessage error={registerError} />
      ) : (
        <ErrorText>{shouldShowError && error}</ErrorText>
      )}
      <View style={looks.condition}>
        <Icon
          name={isLongEnough ? 'Check' : 'Circle'}
          width={13}
          height={13}
          color={isLongEnough ? (theme?.colors.settingsBase ?? 'white') : 'rgba(255, 255, 255, 0.4)'}
        />
        <StyledText style={looks.conditionText}>
          {t('common.validations.passwordLength', { passwordLength: SHORTEST_PASSWORD })}
        </StyledText>
      </View>
    </View>
  );
}
