/*
 * Shows one social provider as a round button that carries its mark and a spoken, translated
 * label. It holds no state and leaves the sign-in itself to the handler it is given.
 */
import { useTranslation } from 'react-i18next';
import type { SocialProvider } from '@/platform/socialSignIn/types';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { toName } from './handleSocialError';
import { ProviderMark } from './ProviderMark';
import { roundButton } from './roundButton';

interface SocialItemProps {
  type: SocialProvider;
  /**
   * Gets the item's own type back, so one handler can serve a whole row of buttons.
   */
  handleSocialPress: (type: SocialProvider) => void;
}

export function SocialItem({ type, handleSocialPress }: SocialItemProps) {
  const { t } = useTranslation();
  return (
    <TouchableWrapper
      accessibilityLabel={t('profile.continueWith', { socialProvider: toName(type) })}
      style={[roundButton, { backgroundColor: 'white' }]}
      onPress={() => handleSocialPress(type)}
      testID={`SocialAuth__${type}__Button`}
    >
      <ProviderMark provider={type} size={28} />
    </TouchableWrapper>
  );
}
