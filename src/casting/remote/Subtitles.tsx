/*
 * Lets the viewer choose the audio and text track of what the television plays. The tracks and the
 * active ids come from the reported media status, and a press sends a new list of ids with
 * changeActiveTracks. No choice is kept here, so the check mark moves once the television reports
 * the change.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type { CastTrack } from '@/platform/cast';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';
import { changeActiveTracks } from './commands';
import { useMediaStatus } from './mediaStatus';
import { SubtitlesItem } from './SubtitlesItem';

const style = createStyles({
  list: { paddingHorizontal: 24, paddingVertical: 12, gap: 20 },
  heading: { marginBottom: 6, fontSize: 18, lineHeight: 25 },
});

/**
 * One shared array, so the fallback keeps its identity between renders; as never[] it fits a list
 * of tracks as well as a list of ids.
 */
const NONE: never[] = [];

export function Subtitles() {
  const { t } = useTranslation();
  const tracks = useMediaStatus((status) => status?.mediaInfo?.mediaTracks) ?? NONE;
  const activeIds = useMediaStatus((status) => status?.activeTrackIds) ?? NONE;
  const isActive = ({ id }: CastTrack) => activeIds.includes(id);

  const audioTracks = tracks.filter(({ type }) => type === 'audio');
  const textTracks = tracks.filter(({ type }) => type === 'text');
  // When no audio track is reported as active, the first one counts as active. Its id is then
  // absent from activeIds, and replace has nothing to take out for it.
  const activeAudio = audioTracks.find(isActive) ?? audioTracks[0];
  const activeText = textTracks.find(isActive);

  // The ids of the other kind must be sent along, or they would be switched off: with [1, 5]
  // active, putting 6 in place of 5 sends [6, 1]. Without next the former is just dropped, which
  // is how text is turned off.
  const replace = (former?: CastTrack, next?: CastTrack) => {
    const others = activeIds.filter((id) => id !== former?.id);
    changeActiveTracks(next ? [next.id, ...others] : others);
  };

  const listTracks = (choices: CastTrack[], active?: CastTrack) =>
    choices.map((track) => (
      <SubtitlesItem
        key={track.id}
        text={nameOf(track)}
        isActive={track === active}
        disabled={track === active}
        onPress={() => replace(active, track)}
      />
    ));

  return (
    <ScrollViewRef contentContainerStyle={style.list} testID="Chromecast__SubtitlesModal">
      {audioTracks.length > 0 && (
        <View role="radiogroup" aria-label={t('player.audioTracks.heading')}>
          <StyledText weight="bold" style={style.heading}>
            {t('player.audioTracks.heading')}
          </StyledText>
          {listTracks(audioTracks, activeAudio)}
        </View>
      )}
      <View role="radiogroup" aria-label={t('player.textTracks.heading')}>
        <StyledText weight="bold" style={style.heading}>
          {t('player.textTracks.heading')}
        </StyledText>
        <SubtitlesItem
          text={t('player.textTracks.off')}
          isActive={!activeText}
          onPress={() => replace(activeText)}
        />
        {listTracks(textTracks, activeText)}
      </View>
    </ScrollViewRef>
  );
}

/**
 * With || an empty name falls through to the language too, which ?? would not do.
 */
const nameOf = ({ name, language }: CastTrack) => name || language || '';
