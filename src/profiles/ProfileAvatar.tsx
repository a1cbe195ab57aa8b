/*
 * Draws a profile as a coloured square with its initials, or as a plus sign for a new profile. The
 * place where it is shown picks the measures, the variant picks the content and the kids' badge,
 * and the two flags add a border and an edit badge. The badges are laid over the square and don't
 * move the letters.
 */
import { View } from 'react-native';
import { generateProfileColor, generateProfileInitials } from '@/common/profileAvatar';
import { Path, Svg } from '@/platform/svg';
import { Icon } from '@/ui/icons/Icon';
import { StyledText } from '@/ui/theme/StyledText';
import type { ProfileAvatarVariant } from './getProfileAvatarVariant';
import { ProfileSelectorItemType } from './ProfileSelectorItemType';

interface ProfileAvatarProps {
  /**
   * Both the colour and the initials come from it; a new profile uses neither.
   */
  name?: string;
  variant: ProfileAvatarVariant;
  /**
   * Left out, it means the selection page, which has the largest square.
   */
  sourceType?: ProfileSelectorItemType;
  /** The profile is the current one. */
  isActive?: boolean;
  isEditMode?: boolean;
}

/**
 * The record type asks for an entry for each place, so a new one doesn't compile without its
 * measures. The rest scales from these: a side of 100 gives a kids' badge of 80, and a font size
 * of 25 a line height of 32.5.
 */
const sizes: Record<ProfileSelectorItemType, { side: number; borderRadius: number; fontSize: number }> = {
  SELECTION_PAGE: { side: 100, borderRadius: 16, fontSize: 25 },
  SETTINGS_PAGE: { side: 50, borderRadius: 4, fontSize: 17 },
  HOME_PAGE: { side: 40, borderRadius: 4, fontSize: 14 },
};

/**
 * The kids' badge has no offsets, so the square's centring places it. The edit badge sticks out by
 * a twentieth at the lower right corner, about 5 on a side of 100. The border colour is always set
 * and shows only when the profile is active.
 */
const looks = {
  square: { alignItems: 'center', justifyContent: 'center', borderColor: 'white' },
  // Some of the colours are nearly as light as the letters.
  letters: {
    textShadowColor: 'rgba(0, 0, 0, 0.35)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  kidsBadge: { position: 'absolute' },
  editBadge: {
    position: 'absolute',
    right: '-5%',
    bottom: '-5%',
    padding: 5,
    borderRadius: 13,
    backgroundColor: 'white',
  },
} as const;

export function ProfileAvatar({
  name,
  variant,
  sourceType = ProfileSelectorItemType.SELECTION_PAGE,
  isActive,
  isEditMode,
}: ProfileAvatarProps) {
  const { side, borderRadius, fontSize } = sizes[sourceType];
  const isNew = variant === 'newProfile';
  // Half-transparent white lets the page show through behind the plus sign.
  const backgroundColor = isNew ? 'rgba(255,255,255,0.2)' : generateProfileColor(name);

  return (
    <View
      style={[
        looks.square,
        { width: side, height: side, borderRadius, borderWidth: isActive ? 2 : 0, backgroundColor },
      ]}
    >
      <StyledText
        allowFontScaling={false}
        weight="bold"
        style={[looks.letters, { fontSize, lineHeight: fontSize * 1.3 }]}
      >
        {isNew ? '+' : generateProfileInitials(name).toUpperCase()}
      </StyledText>
      {variant === 'kidsProfile' && (
        <View style={looks.kidsBadge}>
          <KidsBadge size={side * 0.8} />
        </View>
      )}
      {isEditMode && (
        <View style={looks.editBadge}>
          <Icon name="Edit" width={15} color="black" />
        </View>
      )}
    </View>
  );
}

/** Ears and a smile around the letters. */
const KidsBadge = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 32 32" fill="none" aria-hidden>
    <Path
      d="M3 10.5a5 5 0 1 1 8-5.2M29 10.5a5 5 0 1 0-8-5.2M10.5 25.5a6.5 4.5 0 0 0 11 0"
      stroke="white"
      strokeWidth={1.75}
      strokeLinecap="round"
    />
  </Svg>
);
