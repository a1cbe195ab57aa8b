import { isKidsProfile } from './contentRating';

/** "newProfile" stands on the tile that adds one. */
export type ProfileAvatarVariant = 'adultProfile' | 'kidsProfile' | 'newProfile';

export function getProfileAvatarVariant(maturityRating?: number): ProfileAvatarVariant {
  return isKidsProfile(maturityRating) ? 'kidsProfile' : 'adultProfile';
}
