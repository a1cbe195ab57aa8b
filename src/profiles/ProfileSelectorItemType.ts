/** Where a profile's avatar or tile stands. */
export const ProfileSelectorItemType = {
  SELECTION_PAGE: 'SELECTION_PAGE',
  SETTINGS_PAGE: 'SETTINGS_PAGE',
  HOME_PAGE: 'HOME_PAGE',
} as const;
export type ProfileSelectorItemType = (typeof ProfileSelectorItemType)[keyof typeof ProfileSelectorItemType];
