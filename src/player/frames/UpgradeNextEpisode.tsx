/*
 * Takes the place of the next episode's tile when that episode needs another plan: a short text, a
 * button for watching the credits and one that leads to the upgrade. The upgrade button shows that
 * it is loading while the subscription of a signed-in viewer is being fetched.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { useUpgradeToWatchHandler } from '@/catalogue/actions/useUpgradeToWatchHandler';
import { selectIsAnonymous } from '@/core/user/selectors';
import { useLeavePlayer } from '@/player/screen/useLeavePlayer';
import { Button } from '@/ui/buttons/Button';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { EndingScene } from './EndingScene';

/**
 * The row takes the full width and wraps, so on a narrow screen the two buttons stand one above
 * the other, still at the right.
 */
const style = createStyles({
  header: { fontSize: 24, lineHeight: 32, textAlign: 'right' },
  description: {
    maxWidth: 350,
    marginTop: 8,
    marginBottom: 24,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'right',
    opacity: 0.6,
  },
  row: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 16 },
});

export function UpgradeNextEpisode({ onWatchCredits }: { onWatchCredits: () => void }) {
  const { t } = useTranslation();
  const leavePlayer = useLeavePlayer();
  // The loading flag is not used as it comes: for an anonymous viewer it is ignored, or the button
  // could stay in its loading state.
  const { onUpgradeToWatchPress, isLoadingSubscription } = useUpgradeToWatchHandler();
  // Before the sign-in there is no subscription to wait for.
  const isLoading = !useSelector(selectIsAnonymous) && isLoadingSubscription;

  return (
    <EndingScene>
      <View testID="UpgradeNextEpisode" style={{ width: '100%', alignItems: 'flex-end' }}>
        <StyledText weight="bold" style={style.header}>
          {t('player.upgradeNextEpisodeHeader')}
        </StyledText>
        <StyledText style={style.description}>{t('player.upgradeNextEpisodeDescription')}</StyledText>
        <View style={style.row}>
          <Button
            testID="UpgradeFrame__WatchCredits"
            variant="secondary"
            enablePressOffline
            onPress={onWatchCredits}
          >
            {t('player.watchCredits')}
          </Button>
          <Button
            testID="UpgradeFrame__UpgradeButton"
            loading={isLoading}
            onPress={() => {
              // The order matters: the player goes first, so that the next page opens on top of
              // the screen beneath it. The routes are then ASSET and REGISTER, with no player left
              // between them.
              leavePlayer();
              onUpgradeToWatchPress('page');
            }}
          >
            {t('common.upgradeToWatch')}
          </Button>
        </View>
      </View>
    </EndingScene>
  );
}
