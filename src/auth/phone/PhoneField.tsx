/*
 * Draws a phone number input with a country button in front and an error line below. The number
 * and its country live in the state that usePhoneField returns, which comes in as a prop, so the
 * parent can check and send the same value that is shown here. This component itself keeps just
 * the focus and whether the list of countries is open. Typed text goes out through setDigits and a
 * chosen country through setCountry, and both come back with the next render.
 */
import { useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { TextInput, View } from 'react-native';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';
import { describeInput } from '@/ui/inputs/describeInput';
import { ErrorText } from '@/ui/inputs/ErrorText';
import { fieldLook } from '@/ui/inputs/fieldLook';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { colors } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { CountriesModal } from './CountriesModal';
import { CountryFlag } from './CountryFlag';
import type { PhoneFieldState } from './usePhoneField';

interface PhoneFieldProps {
  field: PhoneFieldState;
  /** What went wrong with a proper number. */
  errorMessage?: string;
  /**
   * Runs on the keyboard's "go" key. PhoneForm passes the function that its button uses too, so
   * the checks belong there and not here.
   */
  onSubmit: () => void;
  /**
   * Also the stem of the country button's ID: "AuthLogin__PhoneInput" gives
   * "AuthLogin__PhoneInput__CountryModalButton".
   */
  testID: string;
}

/**
 * The theme may be missing, hence the fallbacks. A radius that is no number becomes NaN and then
 * 4, and so does a radius of 0.
 */
const styles = (theme: AppTheme | undefined) =>
  createStyles({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      height: 50,
      borderWidth: 1,
      borderColor: theme?.colors.black20 ?? 'transparent',
      borderRadius: Number(theme?.components.input?.radius) || 4,
      backgroundColor: theme?.colors.white10 ?? 'rgba(255, 255, 255, 0.1)',
    },
    focused: { borderColor: theme?.colors.base ?? 'white', backgroundColor: 'rgba(255, 255, 255, 0.14)' },
    errored: { borderColor: colors.error },
    country: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'stretch',
      gap: 6,
      paddingLeft: 16,
      paddingRight: 12,
      borderRightWidth: 1,
      borderColor: 'rgba(255, 255, 255, 0.12)',
    },
    callingCode: { fontSize: 16 },
    input: { ...fieldLook(theme), alignSelf: 'stretch', paddingHorizontal: 12, color: 'white' },
  });

export function PhoneField({ field, errorMessage, onSubmit, testID }: PhoneFieldProps) {
  const { t } = useTranslation();
  const looks = useThemedStyles(styles);
  const [isFocused, setIsFocused] = useState(false);
  const [isChoosing, setIsChoosing] = useState(false);
  const { country, setCountry, digits, setDigits } = field;
  // Stays undefined while the field has no error, which lets errorMessage through below. The
  // field's own error wins over errorMessage, and it alone turns the border red, until focus puts
  // its own colour on top.
  const error = field.error && t(field.error);
  const errorId = useId();

  return (
    <View>
      <View style={[looks.row, !!error && looks.errored, isFocused && looks.focused]}>
        <TouchableWrapper
          enablePressOffline
          accessibilityLabel={`${t('login.selectCountry')}: ${country?.name} +${country?.callingCode}`}
          onPress={() => setIsChoosing(true)}
          style={looks.country}
          testID={`${testID}__CountryModalButton`}
        >
          {country && <CountryFlag code={country.code} />}
          <StyledText style={looks.callingCode}>+{country?.callingCode}</StyledText>
          <Icon name="ChevronDown" width={14} height={14} opacity={0.6} />
        </TouchableWrapper>
        <TextInput
          ref={field.input}
          value={digits}
          onChangeText={setDigits}
          placeholder={t('common.placeholders.phoneNumber')}
          placeholderTextColor="rgba(255, 255, 255, 0.3)"
          accessibilityLabel={t('common.placeholders.phoneNumber')}
          {...describeInput(error, errorId)}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          returnKeyType="go"
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={looks.input}
          testID={testID}
        />
      </View>
      <ErrorText id={errorId}>{error ?? errorMessage}</ErrorText>
      {isChoosing && <CountriesModal onClose={() => setIsChoosing(false)} setCountry={setCountry} />}
    </View>
  );
}
