/*
 * Puts the timeline and the two corner buttons at the bottom of the player. The buttons only open
 * modals through the player's context; whether the one for tracks appears depends on the playback
 * traits and on the loaded tracks.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { ACTIONS_ICON_SIZE } from '@/common/constants';
import type { VideoLoadData } from '@/platform/video';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { createStyles } from '@/ui/theme/useTheme';
import { ControlButton } from './ControlButton';
import { SIDE_MARGIN } from './sideMargin';
import { Timeline } from './Timeline';
import { usePlaybackTraits } from './usePlaybackTraits';

const style = createStyles({
  actions: { position: 'absolute', right: SIDE_MARGIN, bottom: 25, flexDirection: 'row', gap: 20 },
});

/** The timeline ends just above the buttons. */
const HIT_SLOP = { top: 0, right: 15, bottom: 15, left: 15 };

export const BottomWrapper = () => (
  <>
    <Timeline />
    <ActionButtons />
  </>
);

/**
 * Kept apart from the timeline, which renders with every new second, while nothing read here
 * changes as the film goes on.
 */
export function ActionButtons() {
  const { t } = useTranslation();
  const { setSettingsModalVisibility, setTracksModalVisibility } = useVideoPlayerContext();
  const { canChangeTracks } = usePlaybackTraits();
  // The selector boils the track lists down to a boolean. Before the film has loaded there are no
  // lists, and the answer is no.
  const hasTracks = useVideoPlayerState(({ videoData }) => hasNonEmptyTracks(videoData));

  return (
    <View style={style.actions} pointerEvents="box-none">
      <ControlButton
        icon="Settings"
        size={ACTIONS_ICON_SIZE}
        label={t('player.settings')}
        hitSlop={HIT_SLOP}
        testID="VideoPlayer__SettingsModalOpenButton"
        onPress={() => setSettingsModalVisibility(true)}
      />
      {canChangeTracks && hasTracks && (
        <ControlButton
          icon="Tracks"
          size={ACTIONS_ICON_SIZE}
          label={t('chromecast.audioAndSubtitles')}
          hitSlop={HIT_SLOP}
          testID="VideoPlayer__TracksModalOpenButton"
          onPress={() => setTracksModalVisibility(true)}
        />
      )}
    </View>
  );
}

/** Whether there is anything to choose; some streams list one nameless text track. */
function hasNonEmptyTracks({ audioTracks = [], textTracks = [] }: Partial<VideoLoadData> = {}) {
  const [firstText] = textTracks;
  // A single audio track leaves no choice, so it takes two. One text track is enough if it has a
  // language or a title: one audio track and one text track titled English give true.
  return audioTracks.length > 1 || textTracks.length > 1 || !!(firstText?.language || firstText?.title);
}
