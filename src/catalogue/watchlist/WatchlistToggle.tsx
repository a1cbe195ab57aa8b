/*
 * A button that adds a title to the watchlist or takes it off, depending on what the store lists.
 * Icon, label and test ID turn only when the edit has succeeded; until then the button is
 * disabled, for this title alone, which keeps a second press from sending another edit.
 */
import { useTranslation } from 'react-i18next';
import { RoundButton } from '@/catalogue/jumbotron/RoundButton';
import type { Asset } from '@/common/asset';
import { WatchlistEditActionType } from './actions';
import { useWatchlistActions } from './useWatchlistActions';

const { ADD, REMOVE } = WatchlistEditActionType;

export function WatchlistToggle({ asset }: { asset: Asset }) {
  const { t } = useTranslation();
  const { isOnWatchlist, isEditingWatchlist, editInWatchlist } = useWatchlistActions(asset);
  return (
    <RoundButton
      testID={isOnWatchlist ? 'Jumbotron__RemoveFromWatchlistButton' : 'Jumbotron__AddToWatchlistButton'}
      icon={isOnWatchlist ? 'Check' : 'Plus'}
      accessibilityLabel={t(isOnWatchlist ? 'common.removeFromWatchlist' : 'common.addToWatchlist')}
      disabled={isEditingWatchlist}
      onPress={() => editInWatchlist(isOnWatchlist ? REMOVE : ADD)}
    />
  );
}
