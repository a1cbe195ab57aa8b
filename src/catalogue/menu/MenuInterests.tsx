import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { selectIsRegistrationStarted } from '@/core/registration/selectors';
import { selectCurrentProfileHasInterests, selectCurrentProfileUuid } from '@/core/user/selectors';
import { InterestsSelectorButton } from '@/profiles/interests/InterestsSelectorButton';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Icon } from '@/ui/icons/Icon';

/** The profiles that have closed the question: the header is made anew when a page is scrolled back up. */
const asked = new Set<string>();

/** Asks by itself whoever has never said what they like; a registration does so on its own page. */
export function MenuInterests() {
  const { t } = useTranslation();
  const profileId = useSelector(selectCurrentProfileUuid);
  const hasInterests = useSelector(selectCurrentProfileHasInterests);
  const isRegistering = useSelector(selectIsRegistrationStarted);
  if (!profileId) return null;

  return (
    <InterestsSelectorButton
      key={profileId}
      openByDefault={!hasInterests && !isRegistering && !asked.has(profileId)}
      onClose={() => asked.add(profileId)}
      renderInterestsTrigger={({ onPress }) => (
        <TouchableWrapper
          accessibilityLabel={t('interest.selectInterests')}
          hitSlop={9}
          onPress={onPress}
          testID="Menu_InterestsSelector"
        >
          <Icon name="Star" width={26} />
        </TouchableWrapper>
      )}
    />
  );
}
