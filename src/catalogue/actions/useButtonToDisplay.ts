import { useSelector } from 'react-redux';
import type { Asset } from '@/common/asset';
import { displayWatchButton } from '@/common/watchButton';
import { selectIsAnonymous } from '@/core/user/selectors';

/** The main call to action that the viewer gets for an asset. */
export const useButtonToDisplay = (asset: Asset | undefined) =>
  displayWatchButton(asset, useSelector(selectIsAnonymous));
