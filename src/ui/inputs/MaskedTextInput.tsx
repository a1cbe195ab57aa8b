/*
 * A dark text field whose icon switches between hidden and readable text. The defaults stand
 * before the caller's props, so each of them can be replaced, the icon and its handler included.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Icon } from '@/ui/icons/Icon';
import { DarkTextInput, type DarkTextInputProps } from './DarkTextInput';

/** For a password: hidden until the eye beside it is pressed. */
export function MaskedTextInput(props: DarkTextInputProps) {
  const { t } = useTranslation();
  // Starts hidden on each mount. Icon and label name what a press will do, not the present state:
  // the open eye shows while the text is masked.
  const [isMasked, setIsMasked] = useState(true);
  return (
    <DarkTextInput
      placeholder={t('common.placeholders.password')}
      secureTextEntry={isMasked}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="go"
      icon={<Icon name={isMasked ? 'Eye' : 'EyeOff'} opacity={0.5} />}
      iconLabel={isMasked ? t('login.showPassword') : t('login.hidePassword')}
      onIconPressed={() => setIsMasked(!isMasked)}
      {...props}
    />
  );
}
