import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { NO_PREFERENCE } from '@/common/account';
import { selectCurrentProfileInterests } from '@/core/user/selectors';
import { LinkButton } from '@/ui/buttons/LinkButton';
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

/** What the plans were chosen by, and the way to change it. */
export function ProfileInterests() {
  const { t } = useTranslation();
  const getName = useInterestNames();
  const chosen = useSelector(selectCurrentProfileInterests);
  const interests = (chosen.length ? chosen : [NO_PREFERENCE]).map(getName).join(', ');
  return (
    <View style={looks.row}>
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
          <LinkButton hitSlop={12} onPress={onPress} style={looks.change}>
            {t('interest.changeInterests')}
          </LinkButton>
        )}
      />
    </View>
  );
}
