/*
 * Lays out the top edge of the player: the way back and the title on the left, the next episode
 * and casting on the right. The right side needs a connection and disappears offline.
 */
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { CastButtons } from '@/casting/player/CastButtons';
import { MyStuffScreenNames } from '@/core/navigation/screenNames';
import { selectIsOnline } from '@/core/settings/selectors';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { createStyles } from '@/ui/theme/useTheme';
import { CornerPlayerBackButton } from './CornerPlayerBackButton';
import { NextEpisodeButton } from './NextEpisodeButton';
import { SIDE_MARGIN } from './sideMargin';
import { TopBarSelector } from './TopBarSelector';

/**
 * Only the left group may shrink, so a long title gives way and the buttons on the right keep
 * their size.
 */
const style = createStyles({
  bar: {
    position: 'absolute',
    left: 30,
    right: SIDE_MARGIN,
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 20,
  },
  group: { flexDirection: 'row', minHeight: 50 },
  left: { flexShrink: 1, gap: 30 },
  right: { gap: 20 },
});

export function TopBar() {
  // The bar keeps 15 below the notch or status bar: an inset of 44 puts it at 59.
  const { top } = useSafeAreaInsets();
  const { changeEpisode } = useVideoPlayerContext();
  const isOnline = useSelector(selectIsOnline);
  const nextEpisode = useVideoPlayerState((state) => state.nextEpisode);
  // Compared within the selector, so the bar renders again only when the answer changes. A film
  // opened from this route gets no next episode, even if the state holds one.
  const isFromMyStuff = useVideoPlayerState(({ sourceRoute }) => sourceRoute === MyStuffScreenNames.myStuff);

  // The bar and its groups pass on touches that miss their buttons, so a tap in the gap still
  // reaches the layer below.
  return (
    <View style={[style.bar, { top: top + 15 }]} pointerEvents="box-none">
      <View style={[style.group, style.left]} pointerEvents="box-none">
        <CornerPlayerBackButton />
        <TopBarSelector />
      </View>
      {isOnline && (
        <View style={[style.group, style.right]} pointerEvents="box-none">
          {nextEpisode && !isFromMyStuff && (
            <NextEpisodeButton nextEpisode={nextEpisode} changeEpisode={changeEpisode} />
          )}
          <CastButtons />
        </View>
      )}
    </View>
  );
}
