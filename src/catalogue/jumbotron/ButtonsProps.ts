import type { Asset } from '@/common/asset';
import type { ButtonToDisplay } from '@/common/watchButton';

export interface ButtonsProps {
  /** What the watch button plays, not always the jumbotron's own asset. */
  asset: Asset;
  onPressWatch: () => void;
  onPressDetails: () => void;
  isWatchingProgress: boolean;
  isLoading: boolean;
  isFinished: boolean;
  buttonToDisplay?: ButtonToDisplay;
  shouldDisplayTrailerButton: boolean;
}
