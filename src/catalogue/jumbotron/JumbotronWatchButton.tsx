/*
 * Passes the props shared by the jumbotron's button rows on to the general WatchButton, renaming
 * two of them and fixing the test ID prefix.
 */
import { WatchButton } from '@/catalogue/actions/WatchButton';
import type { ButtonsProps } from './ButtonsProps';

export const JumbotronWatchButton = ({
  asset,
  onPressWatch,
  isWatchingProgress,
  isLoading,
  isFinished,
  buttonToDisplay,
}: ButtonsProps) => (
  <WatchButton
    asset={asset}
    onPress={onPressWatch}
    continueWatching={isWatchingProgress}
    isLoading={isLoading}
    isFinished={isFinished}
    buttonToDisplay={buttonToDisplay}
    prefixtestID="Jumbotron__WatchButton"
  />
);
