/*
 * Shows the current profile's interests in one line, beside a link that changes them. The ids from
 * the store become names, are joined with commas and put into a translated sentence by Trans. The
 * link is only a trigger: InterestsSelectorButton keeps the modal and its open state. Since the
 * text is read from the store, it follows a saved change without any callback.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { NO_PREFERENCE } from '@/common/account';
import { selectIsInterestsEnabled } from '@/core/settings/selectors';
import { selectCurrentProfileInterests, selectCurrentProfileUuid } from '@/core/user/selectors';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Trans } from '@/ui/common/Trans';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import { InterestsSelectorButton } from './InterestsSelectorButton';
import { useInterestNames } from './useInterestNames';

const GREY = '#787878';

const looks = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
  change: { fontSize: 14, lineHeight: 20 },
} as const;

/** What the plans were chosen by, and the way to change it; nothing while there is no profile to keep it. */
export function ProfileInterests({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const getName = useInterestNames();
  const isInterestsEnabled = useSelector(selectIsInterestsEnabled);
  const profileId = useSelector(selectCurrentProfileUuid);
  const chosen = useSelector(selectCurrentProfileInterests);
  // The button hides itself when interests are switched off, but the text beside it would remain,
  // so the flag is checked here too. The return stands after the hooks to keep their order the
  // same at each render.
  if (!isInterestsEnabled || !profileId) return null;
  // An empty list is shown as NO_PREFERENCE, so that the sentence has no gap; two interests named
  // Films and Music give "Films, Music".
  const interests = (chosen.length ? chosen : [NO_PREFERENCE]).map(getName).join(', ');
  return (
    <View style={[looks.row, style]}>
      <Icon name="Star" width={28} color={GREY} />
      <StyledText color="grey" numberOfLines={1} style={looks.text}>
        <Trans
          i18nKey="interest.yourInterestsForPlan"
          values={{ interests }}
          components={{ 1: <StyledText weight="bold" color="grey" /> }}
        />
      </StyledText>
      <InterestsSelectorButton
        renderInterestsTrigger={({ onPress }) => (
          <LinkButton testID="Interests__ChangeButton" hitSlop={12} onPress={onPress} style={looks.change}>
            {t('interest.changeInterests')}
          </LinkButton>
        )}
      />
    </View>
  );
}
