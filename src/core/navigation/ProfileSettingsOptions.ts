/** The settings' entries: each value is the translation key of its label and the route name of its page. */
export const ProfileSettingsOptions = {
  ACCOUNT: 'settings.account',
  PLAYBACK: 'settings.playback',
  ACTIVATE_TV: 'settings.activateTV',
  APP_SETTINGS: 'settings.appSettings',
} as const;
export type ProfileSettingsOptions = (typeof ProfileSettingsOptions)[keyof typeof ProfileSettingsOptions];
