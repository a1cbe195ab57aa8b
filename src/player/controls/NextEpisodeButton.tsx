/*
 * Offers the next episode, provided that it can be watched, and hands it to changeEpisode when
 * pressed. The window's width decides between a labelled button and a bare icon.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useWindowDimensions } from 'react-native';
import { type Asset, isAssetWatchable } from '@/common/asset';
import type { ChangeEpisode } from '@/player/state/VideoPlayerContext';
import { BUTTON_HEIGHT, Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icons/Icon';
import { commonStyles } from '@/ui/theme/fixedStyles';
import { useThemedStyles } from '@/ui/theme/useTheme';

interface NextEpisodeButtonProps {
  nextEpisode: Asset;
  changeEpisode: ChangeEpisode;
}

/** A phone held upright has no room for the title beside the label. */
const MIN_WIDTH_FOR_LABEL = 600;

/**
 * Without padding and as wide as it is high, the button has room for the icon alone.
 */
const square = { width: BUTTON_HEIGHT, minWidth: BUTTON_HEIGHT, paddingHorizontal: 0 };

export function NextEpisodeButton({ nextEpisode, changeEpisode }: NextEpisodeButtonProps) {
  const { t } = useTranslation();
  const { iconSecondary } = useThemedStyles(commonStyles);
  // At 600 the label shows, at 599 only the icon. The accessibility label is given in both cases,
  // so a screen reader loses nothing.
  const hasLabel = useWindowDimensions().width >= MIN_WIDTH_FOR_LABEL;
  // Set by the first press and not reset here, so a second press can't change the episode twice.
  const [isDisabled, setIsDisabled] = useState(false);

  // Stands below the hooks, which must run in the same order on every render.
  if (!isAssetWatchable(nextEpisode.watchable)) return null;
  return (
    <Button
      testID="VideoPlayer__NextEpisodeButton"
      variant="secondary"
      icon={<Icon name="SkipNext" width={20} color={iconSecondary.color} />}
      accessibilityLabel={t('player.nextEpisode')}
      containerStyle={!hasLabel && square}
      disabled={isDisabled}
      onPress={() => {
        setIsDisabled(true);
        changeEpisode(nextEpisode);
      }}
    >
      {hasLabel && t('player.nextEpisode')}
    </Button>
  );
}
