import { DEFAULT_MATURITY_VALUE, MATURITY_KIDS_VALUE } from '@/common/constants';
import { i18n } from '@/core/translation/i18n';
import type { IconName } from '@/ui/icons/Icon';

/** What a viewer chooses between; the profile's record holds a maturity rating in its place. */
export const ProfileContentRating = { ALL: 'ALL', KIDS: 'KIDS' } as const;
export type ProfileContentRating = (typeof ProfileContentRating)[keyof typeof ProfileContentRating];

interface ContentRatingOption {
  label: string;
  subLabel: string;
  value: ProfileContentRating;
  icon?: IconName;
}

/** Translated anew at each call: compare the options by their values. */
export function getContentRatingOptions(): [ContentRatingOption, ContentRatingOption] {
  return [
    {
      label: i18n.t('profile.allMaturityRatings'),
      subLabel: i18n.t('profile.allMaturityRatingsMessage'),
      value: ProfileContentRating.ALL,
    },
    {
      label: i18n.t('profile.kidsFriendly'),
      subLabel: i18n.t('profile.kidsFriendlyMessage'),
      value: ProfileContentRating.KIDS,
      icon: 'Kids',
    },
  ];
}

export const getMaturityRating = (isForKids: boolean) =>
  isForKids ? MATURITY_KIDS_VALUE : DEFAULT_MATURITY_VALUE;

export function isKidsProfile(maturityRating?: number) {
  return maturityRating === MATURITY_KIDS_VALUE;
}
