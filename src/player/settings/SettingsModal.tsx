/*
 * Offers the picture's quality and how it fits the screen, each as a list whose choice goes to the
 * player and closes the modal. The qualities are groups of track widths, and choosing one becomes
 * a limit on the bit rate, not a fixed track. The quality list leaves itself out where it can't
 * apply, so the resize modes may stand alone.
 */
import { useTranslation } from 'react-i18next';
import { playbackService } from '@/platform/video/playbackService';
import { useContentHighestAvailableQuality } from '@/player/quality/useContentHighestAvailableQuality';
import { PlaybackResizeMode } from '@/player/screen/resizeMode';
import { useScreenFit } from '@/player/screen/useScreenFit';
import { useVideoPlayerContext, useVideoPlayerState } from '@/player/state/VideoPlayerContext';
import { getCorrespondingTrack } from './getCorrespondingTrack';
import { ListsModal } from './ListsModal';
import { ModalList } from './ModalList';
import {
  type QualityGroups,
  useMapAvailableVideoQuality,
  type VideoQuality,
} from './useMapAvailableVideoQuality';

export function SettingsModal() {
  const { t } = useTranslation();
  const { setSettingsModalVisibility, setIsOverlayVisible, setResizeMode } = useVideoPlayerContext();
  const screenFit = useScreenFit();

  // Hides the controls too, so that the viewer returns to the bare picture.
  const close = () => {
    setSettingsModalVisibility(false);
    setIsOverlayVisible(false);
  };

  return (
    <ListsModal label={t('player.settings')} onClose={close}>
      <QualityList onChosen={close} />
      <ModalList
        header={t('player.resizeMode')}
        data={Object.values(PlaybackResizeMode).map((value) => ({
          title: t(`player.${value.toLowerCase()}`),
          value,
        }))}
        selectedItemValue={screenFit}
        onSelect={(item) => {
          // The item is optional only for lists with an off row; this one has none, so a press
          // brings a mode.
          setResizeMode(item?.value);
          close();
        }}
      />
    </ListsModal>
  );
}

function QualityList({ onChosen }: { onChosen: () => void }) {
  const { t } = useTranslation();
  const { setQuality } = useVideoPlayerContext();
  const videoData = useVideoPlayerState((state) => state.videoData);
  const content = useVideoPlayerState((state) => state.content);
  const currentWidth = useVideoPlayerState(({ currentVideoTrack }) => currentVideoTrack?.width);
  const isPlayingDownloadedFile = useVideoPlayerState((state) => state.isPlayingDownloadedFile);
  const { availableTracks, highestAvailableTrack } = useContentHighestAvailableQuality(videoData, content);
  const groups = useMapAvailableVideoQuality(availableTracks, highestAvailableTrack);
  const selected = findGroup(groups, currentWidth);

  // Has to stay below the hooks, which must run in the same order on each render. With no group
  // selected, as before any tracks are known or when the playing width is in none of the groups,
  // there is nothing to show.
  if (!playbackService().canChangeQuality || isPlayingDownloadedFile || !selected) return null;
  return (
    <ModalList
      header={t('player.qualities')}
      data={namesOf(groups).map((name) => ({ title: name, value: name }))}
      selectedItemValue={selected}
      onSelect={(item) => {
        // For SD with widths 480 and 960 this gives 960, and the bit rate of the first track that
        // wide becomes the limit. An empty group would give minus infinity, which matches no
        // track.
        const widest = item && Math.max(...(groups[item.value] ?? []));
        const track = getCorrespondingTrack(videoData, { type: 'width', value: widest });
        // Without a track there is no bit rate to set, so the modal stays open and the quality as
        // it was.
        if (!track) return;
        setQuality({ maxBitrate: track.bitrate });
        onChosen();
      }}
    />
  );
}

/**
 * Keys that don't look like integers keep their order of insertion, so the best quality comes
 * first here as it does in the groups.
 */
const namesOf = (groups: QualityGroups) => Object.keys(groups) as VideoQuality[];

/** The group of the picture that is playing. */
function findGroup(groups: QualityGroups, width?: number) {
  // Until the playing width is known the best group counts as selected; without groups the result
  // is undefined.
  const names = namesOf(groups);
  return width === undefined ? names[0] : names.find((name) => groups[name]?.includes(width));
}
