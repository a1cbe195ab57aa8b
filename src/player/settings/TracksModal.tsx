/*
 * Lets the viewer choose the sound and the subtitles among the tracks of the loaded video. Tracks
 * are known by their index, which is paired with the type that the platform's playback service
 * names before it goes to the player. A list without tracks is left out, and a choice in either
 * one closes the modal, so changing both takes two visits.
 */
import { useTranslation } from 'react-i18next';
import type { AudioTrack } from '@/platform/video';
import { playbackService } from '@/platform/video/playbackService';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { ListsModal } from './ListsModal';
import { ModalList } from './ModalList';

/** Without a title there is at least a number. */
const toListItem = ({ index, title, language }: AudioTrack) => ({
  title: title || language || `${index + 1}`,
  value: index,
});

export function TracksModal() {
  const { t } = useTranslation();
  const player = useVideoPlayerContext();
  // Undefined until the video's data is there, in which case neither list is drawn.
  const audioTracks = useVideoPlayerState(({ videoData }) => videoData?.audioTracks);
  const textTracks = useVideoPlayerState(({ videoData }) => videoData?.textTracks);
  const selectedAudioTrack = useVideoPlayerState((state) => state.selectedAudioTrack);
  const selectedTextTrack = useVideoPlayerState((state) => state.selectedTextTrack);
  const { audioTrackType, textTrackType } = playbackService();

  // Shared by both lists and the frame, so a choice and a dismissal end alike, with the controls
  // hidden.
  const close = () => {
    player.setTracksModalVisibility(false);
    player.setIsOverlayVisible(false);
  };

  return (
    <ListsModal
      label={t('chromecast.audioAndSubtitles')}
      supportedOrientations={['landscape']}
      onClose={close}
    >
      {!!audioTracks?.length && (
        <ModalList
          header={t('player.audioTracks.heading')}
          data={audioTracks.map(toListItem)}
          selectedItemValue={selectedAudioTrack?.value}
          onSelect={(item) => {
            // This list has no off row, so the check only satisfies the optional type: sound can
            // be changed here but not turned off.
            if (item) player.setSelectedAudioTrack({ type: audioTrackType, value: item.value });
            close();
          }}
        />
      )}
      {!!textTracks?.length && (
        <ModalList
          header={t('player.textTracks.heading')}
          isOff
          data={textTracks.map(toListItem)}
          selectedItemValue={selectedTextTrack.type === 'disabled' ? undefined : selectedTextTrack.value}
          onSelect={(item) => {
            // The off row passes no item, which becomes the disabled type. The test is on the item
            // and not on its value, because index 0 is a real track and would count as false.
            player.setSelectedTextTrack(
              item ? { type: textTrackType, value: item.value } : { type: 'disabled' },
            );
            close();
          }}
        />
      )}
    </ListsModal>
  );
}
