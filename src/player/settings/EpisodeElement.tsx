/*
 * Draws one row of the episode list, with the picture on one side and the texts on the other.
 * Whether the episode can be played is worked out once, from the lock, the plan and the main
 * content; together with isCurrentlyPlayedEpisode this settles the opacity, the badge and whether
 * a press counts. The row keeps no state and leaves the press to its caller.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  type Asset,
  ContentType,
  getAssetContentWithType,
  getAssetImageWithType,
  ImageType,
  isAssetLocked,
} from '@/common/asset';
import { toHoursMinutes } from '@/common/timeFormats';
import { selectIsAnonymous } from '@/core/user/selectors';
import { Description } from '@/ui/common/Description';
import { Image } from '@/ui/common/Image';
import { Icon } from '@/ui/icons/Icon';
import { imageStyles } from '@/ui/theme/fixedStyles';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

interface EpisodeElementProps {
  episode: Asset;
  /** Shown before the name; from 1. */
  index: number;
  isCurrentlyPlayedEpisode: boolean;
  onPress: () => void;
}

/**
 * Halved for the radius, which makes a circle: 40 gives 20. The ring of 32 inside it leaves a
 * margin of 4 all round.
 */
const BADGE = 40;
const RING = 32;

const style = createStyles({
  row: { flexDirection: 'row', marginBottom: 20, paddingBottom: 15 },
  faint: { opacity: 0.5 },
  pressable: { alignSelf: 'flex-start' },
  picture: { ...imageStyles, borderRadius: 10 },
  current: { borderWidth: 2, borderColor: 'white' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 2,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, marginLeft: 25 },
  name: { fontSize: 15, lineHeight: 20 },
  duration: { marginTop: 2, fontSize: 12, lineHeight: 16, opacity: 0.5 },
  description: { marginTop: 10, fontSize: 13, lineHeight: 18 },
});

export function EpisodeElement({ episode, index, isCurrentlyPlayedEpisode, onPress }: EpisodeElementProps) {
  // A duration of 0 is possible, hence the !! below: a bare 0 would be drawn as text outside a
  // text element, which React Native refuses.
  const { name, duration, description, planUpgradeRequired } = episode;
  const isLocked = isAssetLocked(episode, useSelector(selectIsAnonymous));
  // All three have to hold. As planUpgradeRequired rules this out, the play icon and the crown
  // never share a badge.
  const isAvailable =
    !isLocked && !planUpgradeRequired && !!getAssetContentWithType(episode, ContentType.MAIN);
  // Checked before the size is appended, or an episode without a thumbnail would ask for
  // "undefined_350x197".
  const url = getAssetImageWithType(episode, ImageType.thumbnail)?.url;
  const title = `${index}. ${name}`;

  // Opacities multiply: the picture of an unavailable episode that isn't playing stands at 0.5 ×
  // 0.5 = 0.25, that of an available one at 0.5, and that of an available one that is playing at
  // 1. The playing episode can be pressed even if it is unavailable, and has a border in place of
  // a badge. A locked one that needs no upgrade has no badge either.
  return (
    <View style={[style.row, !isAvailable && style.faint]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        aria-current={isCurrentlyPlayedEpisode}
        testID="VideoPlayer__EpisodeModal__EpisodeItemButton"
        disabled={!isAvailable && !isCurrentlyPlayedEpisode}
        onPress={onPress}
        style={style.pressable}
      >
        <Image
          source={url ? { uri: `${url}_350x197` } : undefined}
          style={[style.picture, isCurrentlyPlayedEpisode ? style.current : style.faint]}
        />
        {!isCurrentlyPlayedEpisode && (isAvailable || planUpgradeRequired) && (
          <View style={style.centre}>
            <View style={style.badge}>
              {isAvailable && (
                <View style={style.ring}>
                  <Icon name="Play" width={16} />
                </View>
              )}
              {planUpgradeRequired && <Icon name="Crown" active width={22} />}
            </View>
          </View>
        )}
      </Pressable>
      <View style={style.texts}>
        <StyledText weight="bold" style={style.name}>
          {title}
        </StyledText>
        {!!duration && <StyledText style={style.duration}>{toHoursMinutes(duration)}</StyledText>}
        <Description content={description} textStyle={style.description} />
      </View>
    </View>
  );
}
