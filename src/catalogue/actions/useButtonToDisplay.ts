import { useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { ButtonToDisplay, displayWatchButton } from '@/common/watchButton';
import { selectIsAnonymous } from '@/core/user/selectors';
import { useHasPlanScreens } from './useHasPlanScreens';

/** The main call to action that the viewer gets for an asset. */
export function useButtonToDisplay(asset: Asset | undefined) {
  const button = displayWatchButton(asset, useSelector(selectIsAnonymous));
  const hasPlanScreens = useHasPlanScreens();
  return button === ButtonToDisplay.UPGRADE_TO_WATCH && !hasPlanScreens ? undefined : button;
}
